/*
 * Holds the badge count in an object shared with exposeControls.
 */
import { exposeControls } from './controls';

const launcher = { badge: 0 };
exposeControls('launcher', launcher);

export const setLauncherBadge = async (count: number): Promise<void> => {
  launcher.badge = count;
};
