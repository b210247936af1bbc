import { createHookFromSelector } from '../store/hooks';
import { getApiEnv, getCurrentUser, getIsAdmin } from './sessionSelectors';

export const useIsAdmin = createHookFromSelector(getIsAdmin);
export const useCurrentUser = createHookFromSelector(getCurrentUser);
export const useApiEnv = createHookFromSelector(getApiEnv);
