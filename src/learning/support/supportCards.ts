/*
 * Turns a fixed table of help articles into card contents. An id picks the table entry and also
 * forms the keys of the title and description, so the three must change together.
 */
import type { IconName } from '../../components/iconGlyphMap';
import { helpPageUrl } from '../../device/openHelpPage';
import { translate } from '../../i18n/translate';
import { spacing } from '../../theme/DesignSystem';

/**
 * `as const` keeps the literal icon names, which must fit `IconName`. The order of the entries is
 * the order of the exported ids.
 */
const ARTICLES = {
  setupOBL: { icon: 'hash', path: '/help/setup-orva-business-line' },
  ringtone: { icon: 'speaker_outline', path: '/help/orva-mobile-business-line-call-ringtone' },
  incomingCallId: {
    icon: 'phone_incoming',
    iconSize: spacing.s4,
    path: '/help/orva-business-line-caller-id',
  },
  voicemail: { icon: 'voicemail', path: '/help/orva-mobile-business-line-voicemail' },
  portPhone: {
    icon: 'import',
    iconSize: spacing.s4,
    path: '/help/port-your-orva-business-line-number-out-of-orva',
  },
} as const;

export type SupportCardId = keyof typeof ARTICLES;

/** In the order of the list. */
export const SUPPORT_CARD_IDS = Object.keys(ARTICLES) as SupportCardId[];

export interface SupportCardContent {
  icon: IconName;
  iconSize?: number;
  title: string;
  description: string;
  url: string;
}

/**
 * `path` is split off and returned as a full `url`. An entry without `iconSize`, such as
 * `ringtone`, yields a card without that field.
 */
export function getSupportCard(id: SupportCardId): SupportCardContent {
  const { path, ...glyph } = ARTICLES[id];
  return {
    ...glyph,
    title: translate(`supportScreen.learnSupport.${id}.title`),
    description: translate(`supportScreen.learnSupport.${id}.description`),
    url: helpPageUrl(path),
  };
}
