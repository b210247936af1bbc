import { applyMiddleware, legacy_createStore, type Middleware } from 'redux';
import { persistStore, type Persistor } from 'redux-persist';
import createSagaMiddleware, { type SagaMiddleware } from 'redux-saga';
import { middleware } from '../analytics/analyticsMiddleware';
import { connectStore, type RootState } from '../state/access';
import { logError } from '../utils/logError';
import { rootReducer } from './rootReducer';
import { rootSagas } from './rootSagas';

/** Starts every flow of the root list, in its order. */
export function runMiddleware(flows: SagaMiddleware): void {
  for (const saga of Object.values<() => Generator>(rootSagas)) flows.run(saga);
}

/** The flows see the state that already includes an action; the analytics middleware sees the state before it. */
export function configureStore(preloaded: Partial<RootState> = {}, extraMiddleware: Middleware[] = []) {
  const flows = createSagaMiddleware({
    onError: (error, { sagaStack }) => logError(`A root flow ended (${sagaStack.split('\n')[0]})`, error),
  });
  const enhancer = applyMiddleware(flows, middleware, ...extraMiddleware);
  const store = legacy_createStore(rootReducer, preloaded as never, enhancer);
  connectStore(store);
  const persistor: Persistor = persistStore(store);
  runMiddleware(flows);
  return { store, persistor };
}
