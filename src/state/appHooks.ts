/*
 * Wraps three selectors of the application slice as hooks, so that components rerender when a
 * value changes.
 */
import { getDeepLinkUrl, getIsLoaded, getIsPaymentsUsed } from './appSliceSelectors';
import { createHookFromSelector } from './hooks';

export const useIsLoaded = createHookFromSelector(getIsLoaded);
export const useIsPaymentsUsed = createHookFromSelector(getIsPaymentsUsed);
export const useDeepLinkUrl = createHookFromSelector(getDeepLinkUrl);
