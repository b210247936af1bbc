import { getCarrierNameAsync } from 'expo-cellular';

/** The name of the mobile network operator; null without a SIM card or when the system doesn't tell. */
export const getCarrier = (): Promise<string | null> => getCarrierNameAsync();
