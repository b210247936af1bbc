interface TakesParams {
  setParams?: (params: object) => void;
}

/**
 * Builds the call that merges values into a screen's own parameters, so that the screen can hand it on as a
 * callback. Headers read their buttons' state from there.
 */
export const setParams = (navigation?: TakesParams | null) => (params: object) => (): void =>
  navigation?.setParams?.(params);
