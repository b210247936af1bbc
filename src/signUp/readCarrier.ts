import { InAppLogger } from '../analytics/InAppLogger';
import { getCarrier } from '../host/carrier';

/** The mobile network operator, by which the service vets a new user. Null if it can't be read. */
export const readCarrier = (): Promise<string | null> =>
  getCarrier().catch((err: unknown) => {
    InAppLogger.warn('getCarrier failed: ', { err });
    return null;
  });
