/*
 * Reports a made-up network operator, whose name the exposed control can replace or set to null.
 */
import { exposeControls } from './controls';

const carrier: { name: string | null } = { name: 'Harbor Wireless' };

exposeControls('carrier', { set: (name: string | null) => (carrier.name = name) });

export const getCarrier = async (): Promise<string | null> => carrier.name;
