/*
 * Gives components the feature flag selector as a hook.
 */
import { createHookFromSelector } from '../store/hooks';
import { isFeatureFlagEnabled } from './featureFlags';

export const useIsFeatureFlagEnabled = createHookFromSelector(isFeatureFlagEnabled);
