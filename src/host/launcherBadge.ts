import { setBadgeCountAsync } from 'expo-notifications';

/** The number on the app's icon; launchers that show none ignore it. */
export const setLauncherBadge = async (count: number): Promise<void> => {
  await setBadgeCountAsync(count);
};
