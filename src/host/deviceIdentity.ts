import { applicationId, getAndroidId } from 'expo-application';

export const getBundleId = (): string => applicationId ?? '';

/** The same for as long as the app stays installed. */
export const getUniqueId = async (): Promise<string> => getAndroidId() ?? '';
