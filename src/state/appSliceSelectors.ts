/*
 * Reads three fields of the application slice, with false or an empty string while the slice is
 * absent.
 */
import type { RootState } from './access';

type State = Partial<RootState>;

export const getIsLoaded = (state: State): boolean => state.app?.isLoaded ?? false;
export const getIsPaymentsUsed = (state: State): boolean => state.app?.isPaymentsUsed ?? false;
export const getDeepLinkUrl = (state: State): string => state.app?.deepLinkUrl ?? '';

export default { getIsLoaded, getIsPaymentsUsed, getDeepLinkUrl };
