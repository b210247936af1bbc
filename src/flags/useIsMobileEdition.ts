/*
 * Turns the mobile edition check into a hook for components.
 */
import { createHookFromSelector } from '../state/hooks';
import { isMobileEdition } from './featureFlags';

export const useIsMobileEdition = createHookFromSelector(isMobileEdition);
