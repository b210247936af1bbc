import { SnackbarActions, type SnackbarAction, type SnackbarEntry } from './SnackbarActions';

/** The entry on the screen; without a message there is none. */
export type SnackbarState = Partial<SnackbarEntry>;

const nothing: SnackbarState = {};

/** Entries replace each other whole, so that none inherits the action of the one before. */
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
