export type SnackbarDuration = 'default' | 'long' | 'short' | 'shortest';

export interface SnackbarEntry {
  message: string;
  /** Run by the action; without it no action is drawn. */
  callback?: () => void;
  payload?: unknown;
  duration?: SnackbarDuration;
  /** Empty means "View". */
  actionText?: string;
}

const types = { SHOW: 'SHOW_SNACKBAR', CLEAR: 'CLEAR_SNACKBAR' } as const;

export const SnackbarActions = {
  ...types,
  show: (message: SnackbarEntry) => ({ type: types.SHOW, message }),
  clear: () => ({ type: types.CLEAR }),
};

export type SnackbarAction =
  ReturnType<typeof SnackbarActions.show> | ReturnType<typeof SnackbarActions.clear>;
