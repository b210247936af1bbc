/*
 * Derives from the signed-in user and the state what analytics, crash reporting and session
 * recording are told about that user. It sends nothing itself; the analytics middleware passes the
 * result on.
 */
import type { CrashUser } from '../host/crashReporting';
import type { RootState } from '../state/access';
import type { CurrentUser } from '../state/sessionTypes';
import type { IdentityType } from './AnalyticsIdentity';

export interface SignInIdentity {
  /** The identity calls, in the order in which they are sent. */
  properties: [IdentityType, string][];
  crashUser: CrashUser;
  /**
   * Absent when only the email is known.
   */
  recordingId?: string;
}

/**
 * Drops empty values, so that they don't appear as fields at all.
 */
const known = <Fields extends object>(fields: Fields): Partial<Fields> =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value)) as Partial<Fields>;

/** The signed-in user's analytics identity; empty until the user is known. */
export function identityOf(user: CurrentUser, state: RootState): SignInIdentity | null {
  const appId = state.session.account?.legacyId;
  // Turned into text because the identity properties are strings; an id of 0 counts as absent.
  const casId = user.casId ? String(user.casId) : undefined;
  const email = user.email ?? undefined;
  if (!email && !casId && !appId) return null;

  const edition = state.accountDetails.details?.accountConfig?.editionName;
  const companyName = user.companyProfile?.companyName;
  // OBL_USER is the text "true" or "false". Both are non-empty, so it survives the filter below,
  // which removes missing values.
  const candidates: [IdentityType, string | null | undefined][] = [
    ['OBL_USER', String(Boolean(state.session.phoneAccount?.phoneNumber))],
    ['APP_ID', appId],
    ['ID', appId],
    ['CAS_ID', casId],
    ['EMAIL', email],
    ['EDITION', edition],
    ['COMPANY_NAME', companyName],
  ];
  const extra = known({ appId, edition, companyName }) as Record<string, string>;
  return {
    properties: candidates.filter((entry): entry is [IdentityType, string] => Boolean(entry[1])),
    crashUser: { ...known({ id: casId, email }), ...(Object.keys(extra).length > 0 ? { extra } : {}) },
    recordingId: casId ?? appId,
  };
}
