import 'react-native-gesture-handler';
import { Buffer } from 'buffer';
import { hijackConsoleError } from './src/analytics/hijackConsoleError';
import { settings } from './src/config/settings';
import { startCrashReporting } from './src/host/crashReporting';
import { registerRoot } from './src/host/rootComponent';
import { installBackgroundTimers } from './src/host/timers';
import { unfreeze } from './src/host/unfreeze';
import Orva from './src/shell/Orva';
import { laterServices } from './src/shell/laterServices';
import { prepareStart } from './src/shell/prepareStart';
import { installErrorHandlers } from './src/shell/uncaughtErrors';
// These act by being loaded, which other modules only are when they are first used.
import './src/host/fonts';
import './src/store/store';
import './src/formatting/languageSetup';

startCrashReporting(settings.crashReportingDsn);
hijackConsoleError();
installBackgroundTimers();
Object.assign(globalThis, { Buffer });
Object.assign(Object, { unfreeze });
installErrorHandlers();
laterServices.createNotificationListeners();
void prepareStart();
registerRoot(Orva);
