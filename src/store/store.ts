import { applyMiddleware, legacy_createStore } from 'redux';
import { persistStore, type Persistor } from 'redux-persist';
import createSagaMiddleware, { type SagaMiddleware } from 'redux-saga';
import { middleware } from '../analytics/analyticsMiddleware';
import { settings } from '../config/settings';
import { getRawRecordArray, getRecords } from '../database/recordHelpers';
import type { TableName } from '../database/recordTypes';
import { exposeControls } from '../host/controls';
import { connectStore, type RootState } from '../state/access';
import { logError } from '../utils/logError';
import { rootReducer } from './rootReducer';
import { rootSagas } from './rootSagas';

/** Starts every built flow of the root list, in its order. */
export function runMiddleware(flows: SagaMiddleware): void {
  for (const saga of Object.values<(() => Generator) | undefined>(rootSagas)) if (saga) flows.run(saga);
}

/** The flows see the state that already includes an action; measuring sees the state before it. */
export function configureStore(preloaded: Partial<RootState> = {}) {
  const flows = createSagaMiddleware({
    onError: (error, { sagaStack }) => logError(`A root flow ended (${sagaStack.split('\n')[0]})`, error),
  });
  const store = legacy_createStore(rootReducer, preloaded as never, applyMiddleware(flows, middleware));
  connectStore(store);
  const persistor: Persistor = persistStore(store);
  runMiddleware(flows);
  return { store, persistor };
}

export const { store, persistor } = configureStore();

// Browser tests and people at the console of a development build act where no screen does yet.
if (settings.buildTarget === 'dev') {
  exposeControls('store', { dispatch: store.dispatch, getState: store.getState });
  exposeControls('records', {
    read: async (tableName: TableName) => getRawRecordArray(await getRecords({ tableName })),
  });
}
