import { settings } from '../config/settings';

/** The origin of a service that runs on the developer's machine; an emulator calls that machine 10.0.2.2. */
export const getLocalOrigin = (): string => `http://${settings.apiHosts.local}`;
