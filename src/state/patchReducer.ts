import type { UnknownAction } from 'redux';

// eslint-disable-next-line @typescript-eslint/no-explicit-any -- each case names the payload of its own action
export type Patch<S> = (action: any, state: S) => Partial<S>;

/** The one reducer that the slices share: a table from action type to the fields that it changes. */
export const patchReducer =
  <S>(initial: S, patches: Record<string, Patch<S>>) =>
  (state: S = initial, action: UnknownAction): S => {
    const patch = Object.hasOwn(patches, action.type) ? patches[action.type] : undefined;
    return patch ? { ...state, ...patch(action, state) } : state;
  };
