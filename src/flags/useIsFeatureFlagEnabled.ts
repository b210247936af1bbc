/*
 * Turns the flag check into a hook for components.
 */
import { createHookFromSelector } from '../state/hooks';
import { isFeatureFlagEnabled } from './featureFlags';

export const useIsFeatureFlagEnabled = createHookFromSelector(isFeatureFlagEnabled);
