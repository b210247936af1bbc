import { Buffer } from 'buffer';
import { KeychainService } from './KeychainService';

const ENTRY = { service: 'native' };
const USER_NAME = 'orvaRefreshToken';

/** The refresh token, the only session secret that is persisted. */
export const storeRefreshToken = (token: string): Promise<boolean> =>
  KeychainService.setGenericPassword(USER_NAME, Buffer.from(token, 'utf8').toString('base64'), ENTRY);

/** Empty when none is stored. */
export async function readRefreshToken(): Promise<string> {
  const entry = await KeychainService.getGenericPassword(ENTRY);
  return entry ? Buffer.from(entry.password, 'base64').toString('utf8') : '';
}

export const clearRefreshToken = (): Promise<boolean> => KeychainService.resetGenericPassword(ENTRY);
