import { SnackbarActions, type SnackbarAction, type SnackbarEntry } from './SnackbarActions';

/** The entry on the screen; without a message there is none. */
export type SnackbarState = Partial<SnackbarEntry>;

const nothing: SnackbarState = {};

/** An entry replaces the previous one entirely, so that it never inherits its action. */
export function snackbarReducer(
  state: SnackbarState = nothing,
  action: SnackbarAction | { type: string },
): SnackbarState {
  switch (action.type) {
    case SnackbarActions.SHOW:
      return { ...(action as ReturnType<typeof SnackbarActions.show>).message };
    case SnackbarActions.CLEAR:
      return nothing;
    default:
      return state;
  }
}
