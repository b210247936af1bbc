/*
 * Starts the app: the calls below set up crash reporting, globals, error handlers and the links
 * between modules, and the last one registers the root component. Their order matters, with crash
 * reporting first so that it is already running during the later steps.
 */
import 'react-native-gesture-handler';
import { Buffer } from 'buffer';
import { hijackConsoleError } from './src/analytics/hijackConsoleError';
import { settings } from './src/config/settings';
import { startCrashReporting } from './src/host/crashReporting';
import { registerRoot } from './src/host/rootComponent';
import { installBackgroundTimers } from './src/host/timers';
import { unfreeze } from './src/host/unfreeze';
import { connectScreens } from './src/navigation/appScreens';
import { connectCapabilities } from './src/shell/connectCapabilities';
import { screens } from './src/shell/screens/screens';
import Orva from './src/shell/Orva';
import { NotificationService } from './src/notifications/NotificationService';
import { installErrorHandlers } from './src/shell/uncaughtErrors';
// Imported for their side effects; all other modules load lazily.
import './src/host/fonts';
import './src/store/store';
import './src/formatting/languageSetup';

startCrashReporting(settings.crashReportingDsn);
hijackConsoleError();
installBackgroundTimers();
// React Native has no global `Buffer`, so code that expects Node's gets the one from the `buffer`
// package.
Object.assign(globalThis, { Buffer });
Object.assign(Object, { unfreeze });
installErrorHandlers();
connectCapabilities();
connectScreens(screens);
NotificationService.createNotificationListeners();
registerRoot(Orva);
