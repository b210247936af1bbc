/*
 * Answers questions about an account from the `accountDetails` part of the state: which flag keys
 * it has, and to which group its edition belongs. The functions take the state as an argument and
 * change nothing, so they serve both direct calls and hooks. While the details are not loaded,
 * there are no flags and no edition, and each check gives false.
 */
import type { RootState } from '../state/access';

/** The keys that the service lists for an account; a flag is on when its key is in the list. */
export const FeatureFlags = {
  CALL_VERIFICATION: 'omob.shakenstir.enabled',
  CONVERSATION_CLEANUP: 'omob.conversation.cleanup.enabled',
  DIALER_IMPROVED: 'omob.dialer.improved.enabled',
  DEV_TOOLS_ENABLED: 'zelo.devtools.enabled',
  VANTOREL_ACCESS_ENABLED: 'zelo.vantorelaccess.enabled',
  MMS_VIDEOS: 'omob.mms.videos.enabled',
  SHARE_BUSINESS_CARD: 'omob.share.business.card.enabled',
  SMART_MESSAGING: 'omob.smart.messaging.enabled',
  STARRED_ELEMENTS: 'omob.starred.messages.v2.enabled',
  TAX_ENABLED: 'omob.invoice.product.taxes',
  APPOINTMENTS_MANAGER: 'omob.appointments.manager',
  PIPELINES_WEBVIEW: 'omob.8772.pipeline.webview',
  BOTTOMNAV_NEW: 'omob.8809.new.bottom.nav',
} as const;

/**
 * These texts are compared with the account's `editionName` as a whole, so a difference in one
 * letter makes the checks below false.
 */
export const EditionName = {
  MobileOnly: 'Orva Mobile Edition',
  OrvaMobilePaid: 'Orva Mobile Paid Edition',
  Freemium: 'Orva Free Edition',
  Heritage: 'Orva Heritage Edition',
  Summit: 'Orva Summit Edition',
} as const;

/**
 * As `unknown[]`, the lists let `includes` take whatever `editionOf` returns, also undefined.
 */
const MOBILE_EDITIONS: unknown[] = [EditionName.Freemium, EditionName.MobileOnly, EditionName.OrvaMobilePaid];
const HERITAGE_EDITIONS: unknown[] = [EditionName.Heritage, EditionName.Summit];

type State = Pick<RootState, 'accountDetails'>;

const editionOf = (state: State) => state.accountDetails?.details?.accountConfig?.editionName;

export const getFeatureFlags = (state: State): readonly string[] => state.accountDetails?.featureFlags ?? [];

/**
 * The whole key must match; a part such as "omob.mms" turns nothing on.
 */
export const isFeatureFlagEnabled = (state: State, key: string): boolean =>
  getFeatureFlags(state).includes(key);

/**
 * False doesn't mean a heritage edition: an unknown or missing name is in neither list.
 */
export const isMobileEdition = (state: State): boolean => MOBILE_EDITIONS.includes(editionOf(state));

export const isFreemiumEdition = (state: State): boolean => editionOf(state) === EditionName.Freemium;

export const isHeritageEdition = (state: State): boolean => HERITAGE_EDITIONS.includes(editionOf(state));

export const accountDetailsSelectors = {
  getFeatureFlags,
  isFeatureFlagEnabled,
  isMobileEdition,
  isFreemiumEdition,
  isHeritageEdition,
};
