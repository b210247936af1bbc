import type { Action, Store } from 'redux';

/** The root reducer adds the slices to this interface, so that folders below the store can type their selectors. */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type
export interface RootState {}

export type StoreAccess = Pick<Store<RootState>, 'dispatch' | 'getState' | 'subscribe'>;

let current: StoreAccess | null = null;

/**
 * The store starts flows that call services that read the store. They read it through this module,
 * which imports nothing, so that no import circle forms.
 */
export function connectStore(store: StoreAccess): void {
  current = store;
}

export function connectedStore(): StoreAccess {
  if (!current) throw new Error('The store was used before it was created');
  return current;
}

export const getState = (): RootState => connectedStore().getState();

export const dispatch = <A extends Action>(action: A): A => connectedStore().dispatch(action);

export const subscribe = (listener: () => void): (() => void) => connectedStore().subscribe(listener);
