/*
 * Combines four reducers into a Redux store and hands it to `connectStore`, for components shown
 * in the gallery.
 */
import { combineReducers, legacy_createStore } from 'redux';
import { snackbarReducer } from '../src/components/overlays/snackbarReducer';
import { accountDetailsReducer } from '../src/session/accountDetailsReducer';
import { sessionReducer } from '../src/session/sessionReducer';
import { connectStore } from '../src/state/access';
import { appReducer } from '../src/state/appReducer';

/** The slices that the components read, without flows, persistence or network. */
export function connectGalleryStore(): void {
  const store = legacy_createStore(
    combineReducers({
      accountDetails: accountDetailsReducer,
      app: appReducer,
      session: sessionReducer,
      snackbar: snackbarReducer,
    }),
  );
  // The cast turns off the check of the state's shape. A component that reads a fifth slice gets
  // undefined.
  connectStore(store as unknown as Parameters<typeof connectStore>[0]);
}
