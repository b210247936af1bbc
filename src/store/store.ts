/*
 * Creates the store and persistor on first import, which also starts the root flows and the
 * reading of stored slices; later importers share the same instances.
 */
import { settings } from '../config/settings';
import { getRawRecordArray, getRecords } from '../database/recordHelpers';
import type { TableName } from '../database/recordTypes';
import { selectRows } from '../database/selectRows';
import { exposeControls } from '../host/controls';
import { getScreens } from '../navigation/appScreens';
import { NavigationService } from '../navigation/NavigationService';
import { configureStore } from './configureStore';

export const { store, persistor } = configureStore();

// Development builds expose these to the browser tests and the console.
if (settings.buildTarget === 'dev') {
  exposeControls('store', { dispatch: store.dispatch, getState: store.getState });
  exposeControls('navigation', {
    navigate: NavigationService.navigate,
    back: NavigationService.back,
    getScreens,
    getNavigator: NavigationService.getTopLevelNavigator,
    // Undefined as long as there is no navigator or no current route.
    getRoute: () => NavigationService.getTopLevelNavigator()?.getCurrentRoute()?.name,
  });
  // Reads go straight to the database helpers, so they show records whether or not a slice has
  // loaded them.
  exposeControls('records', {
    read: async (tableName: TableName) => getRawRecordArray(await getRecords({ tableName })),
    select: (sql: string, values: string[]) => selectRows('Contacts', sql, values),
  });
}
