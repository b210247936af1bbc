import { Buffer } from 'buffer';
import { settings } from '../config/settings';
import { randomUuid, sha256Hex } from '../host/digest';
import { getLocalOrigin } from '../host/loopback';
import { getState } from '../state/access';

export const ApiEnv = { PROD: 'prod', STAGE: 'stge', INTG: 'intg', LOCAL: 'local' } as const;

type Key = keyof typeof ApiEnv;

/** An unconfigured host becomes an unresolvable name that says which setting is missing. */
const hosted = (host: string, setting: string): string =>
  `https://${host || `${setting.toLowerCase().replaceAll('_', '-')}-is-not-set.invalid`}`;

const ORIGINS: Record<Key, string> = {
  PROD: hosted(settings.apiHosts.prod, 'API_HOST_PROD'),
  STAGE: hosted(settings.apiHosts.stage, 'API_HOST_STAGE'),
  INTG: hosted(settings.apiHosts.intg, 'API_HOST_INTG'),
  LOCAL: getLocalOrigin(),
};

const endpoints = (path: string): Record<Key, string> => ({
  PROD: ORIGINS.PROD + path,
  STAGE: ORIGINS.STAGE + path,
  INTG: ORIGINS.INTG + path,
  LOCAL: ORIGINS.LOCAL + path,
});

export const ApiUrl = endpoints('/graphql');
export const OblProxyUrl = endpoints('/obl');

/** In the order in which an address is looked up: production before "none", which shares its address. */
export const ENVS = {
  LOCL: { name: 'local', apiUrl: ApiUrl.LOCAL, host: settings.signInHosts.prod },
  INTG: { name: 'intg', apiUrl: ApiUrl.INTG, host: settings.signInHosts.intg },
  STGE: { name: 'stage', apiUrl: ApiUrl.STAGE, host: settings.signInHosts.stage },
  PROD: { name: 'prod', apiUrl: ApiUrl.PROD, host: settings.signInHosts.prod },
  NONE: { name: 'none', apiUrl: ApiUrl.PROD, host: settings.signInHosts.prod },
} as const;

export type Environment = (typeof ENVS)[keyof typeof ENVS];

/** The GraphQL address of the chosen environment; production while none is chosen. */
export function getCurrentApiUrl(): string {
  const chosen: unknown = getState().session?.apiEnv;
  const key = (Object.keys(ApiEnv) as Key[]).find((candidate) => ApiEnv[candidate] === chosen);
  return ApiUrl[key ?? 'PROD'];
}

/** Where the REST calls go. */
export const getApiBase = (): string => getCurrentApiUrl().replace('/graphql', '');

export function getCurrentEnv(): Environment {
  const apiUrl = getCurrentApiUrl();
  return Object.values(ENVS).find((environment) => environment.apiUrl === apiUrl) ?? ENVS.NONE;
}

export const getSignInHost = (): string => getCurrentEnv().host;

/** The bare domain of the web application, whose pages open in web views. */
export function getCurrentEnvDomain(): string {
  const { intg, stage, prod } = settings.webDomains;
  const { name } = getCurrentEnv();
  if (name === 'intg') return intg;
  return name === 'stage' ? stage : prod;
}

const base64Url = (bytes: Buffer): string =>
  bytes.toString('base64').replaceAll('+', '-').replaceAll('/', '_').replaceAll('=', '');

/** A new PKCE verifier for one sign-in. */
export const getVerifier = (): string => base64Url(Buffer.from(randomUuid(), 'latin1'));

export const getChallenge = async (verifier: string): Promise<string> =>
  base64Url(Buffer.from(await sha256Hex(verifier), 'hex'));
