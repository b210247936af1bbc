/*
 * Builds a card from the signed-in user and places it in a draft as a `vcf` file. The filename
 * comes from the user's full name, and the change goes through `changeDraft`, so it applies to the
 * draft as it is at that moment.
 */
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { generateEncodedVCard } from '../../businessLine/card/formatVCard';
import { SnackbarUtil } from '../../components/overlays/SnackbarUtil';
import { translate } from '../../i18n/translate';
import { getUserFullName } from '../../session/userHelpers';
import { getState } from '../../state/access';
import type { TimelineId } from '../timelineTypes';
import { changeDraft } from './drafts';

/** The name as one camel-case word: "Zoë O'Neil" gives "ZoeONeil.vcf". */
export function getVCardFilename(fullName: string): string {
  // NFD splits "ë" into "e" and a mark, which is then removed along with apostrophes.
  const plain = fullName.normalize('NFD').replace(/[\u0300-\u036f'’]/g, '');
  // Takes capitals not followed by a small letter, words with at most one capital in front, or
  // digits. "McRAE 3rd" gives Mc, RAE, 3 and rd, hence "McRae3Rd".
  const words = plain.match(/\p{Lu}+(?!\p{Ll})|\p{Lu}?[\p{Ll}\p{Lo}]+|\d+/gu) ?? [];
  return `${words.map((word) => word[0].toUpperCase() + word.slice(1).toLowerCase()).join('')}.vcf`;
}

/** Attaches the user's business card to a draft, in place of a picture. Typed text stays. */
export function loadVCard(key: TimelineId | undefined, source: string): void {
  const { currentUser, phoneAccount } = getState().session;
  // Without a user id the draft stays untouched and nothing is tracked.
  if (!currentUser?.id) return SnackbarUtil.showSnackbar(translate('errors.generic'));
  changeDraft(key, ({ body }) => ({
    body: body || translate('vcard.introduction', { name: currentUser.givenName ?? '' }),
    mediaPreview: undefined,
    file: {
      data: generateEncodedVCard(currentUser, phoneAccount?.phoneNumber),
      filename: getVCardFilename(getUserFullName(currentUser)),
      type: 'vcf',
      uri: '',
    },
  }));
  Analytics.trackClick(AnalyticsEvents.INSERT_VCF, { source });
}
