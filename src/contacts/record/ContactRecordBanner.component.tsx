/*
 * Turns a banner type into one banner. A blocked contact leaves early with the blocked-number
 * banner, outside the fade that the others share. Offline gives a plain warning with no link and
 * no way to dismiss it; the remaining types take their title and link from a table of translation
 * keys.
 */
import Animate from '../../components/Animate.component';
import Banner from '../../components/Banner.component';
import { translate } from '../../i18n/translate';
import BlockedNumberBanner from './BlockedNumberBanner.component';
import type { ContactRecord } from './useContactRecord';
import type { RecordBanner } from './useRecordBanner';

/**
 * Keyed by the banner types that remain after blocked and offline, so a further type needs its own
 * entry here.
 */
const MISSING_TEXTS = {
  email: { title: 'banners.noEmail', link: 'banners.addEmail' },
  phone: { title: 'banners.noNumber', link: 'banners.addNumber' },
} as const;

type Props = RecordBanner & Pick<ContactRecord, 'contact' | 'phoneNumbers'>;

/** The one banner above the activity feed. */
export default function ContactRecordBanner({ bannerType, contact, phoneNumbers, ...actions }: Props) {
  if (bannerType === 'blocked')
    return <BlockedNumberBanner phoneNumbers={phoneNumbers.map(({ number }) => number)} />;
  // An empty name falls back too, not just null.
  const givenName = contact.givenName || translate('thisContact');
  return (
    <Animate animation="fade">
      {bannerType === 'offline' ? (
        <Banner active inline title={translate('banners.offline')} warning />
      ) : (
        <Banner
          active
          link={translate(MISSING_TEXTS[bannerType].link)}
          onDismiss={actions.onDismiss}
          onLinkClick={actions.onEditContactDetails}
          title={translate(MISSING_TEXTS[bannerType].title, { givenName })}
          warning
        />
      )}
    </Animate>
  );
}
