/*
 * Lists the line's outgoing and incoming phones in two sections that share one layout. Rows are
 * derived from the phone account on each render and no state is kept here. Pressing a row or a
 * link navigates on, passing the id, entry or count the next screen needs. Pulling down dispatches
 * a reload, whose result comes back through the account selector.
 */
import { AnalyticsEvents } from '../../../analytics/AnalyticsEvents';
import { FullStoryClasses } from '../../../analytics/FullStoryService';
import Divider from '../../../components/Divider.component';
import Icon from '../../../components/Icon.component';
import type { IconName } from '../../../components/iconGlyphMap';
import ListItem from '../../../components/listItem/ListItem.component';
import { TrailingChevron } from '../../../components/listItem/ListItemParts';
import Page from '../../../components/Page.component';
import type { PressableProps } from '../../../components/Pressable.component';
import { Column, Row } from '../../../components/RowOrColumn.component';
import SectionDivider from '../../../components/SectionDivider.component';
import { formatPhoneNumber } from '../../../formatting/phoneNumbers';
import { RefreshControl } from '../../../host/refreshControl';
import type { TextKey } from '../../../i18n/textKeys';
import { translate } from '../../../i18n/translate';
import { NavigationShortcuts } from '../../../navigation/NavigationShortcuts';
import { dispatch } from '../../../state/access';
import type { CallForwardingNumber, TrustedNumber } from '../../../state/sessionTypes';
import { Typography } from '../../../theme/Typography';
import { PhoneAccountActions } from '../../PhoneAccountActions';
import { toWrittenId, usePhoneAccount } from '../../phoneAccountSelectors';
import { TextLink } from '../settingsParts';

/**
 * Upper bound for forwarding numbers: with 4 entries the link to add one is shown, with 5 it is
 * gone.
 */
const MAX_FORWARDING_NUMBERS = 5;

interface SectionProps {
  icon: IconName;
  /**
   * The order matters, as the section unpacks the keys by position: small intro line, bold title,
   * subtle description.
   */
  texts: [intro: TextKey, title: TextKey, description: TextKey];
  rowTrackId: string;
  rows: { id: string; title?: string | null; description?: string | null; onPress: () => void }[];
  /**
   * Leaving this out hides the link but keeps its row, so the spacing below the divider stays.
   */
  add?: Pick<PressableProps, 'onPress' | 'trackId' | 'trackMeta'>;
}

const source = () => ({ source: AnalyticsEvents.PHONE_NUMBER_SETTINGS });

/**
 * The row's id becomes the React key and is not passed on, while the remaining fields are spread
 * into the list item. Names and numbers are personal, which is why each item carries the masking
 * class.
 */
const NumberSection = ({ icon, texts: [intro, title, description], rowTrackId, rows, add }: SectionProps) => (
  <>
    <Row padding="s4 s4 s1 s4">
      <Icon name={icon} size={24} />
      <Column flex={1} margin="0 0 0 s3">
        <Typography.body2>{translate(intro)}</Typography.body2>
        <Typography.body1 strong>{translate(title)}</Typography.body1>
        <Typography.body2 type="subtle">{translate(description)}</Typography.body2>
      </Column>
    </Row>
    {rows.map(({ id, ...row }) => (
      <ListItem
        {...row}
        fsClass={FullStoryClasses.MASK}
        key={id}
        trackId={rowTrackId}
        trackMeta={source()}
        trailing={<TrailingChevron />}
      />
    ))}
    <Divider />
    <Row justifyContent="flex-end" padding="s0 s4">
      {add && <TextLink {...add} icon="add" text={translate('callForwardingScreen.title')} />}
    </Row>
  </>
);

function OrvaBusinessLineTrustedNumber({ trustedNumbers }: { trustedNumbers: TrustedNumber[] }) {
  // Unconfirmed numbers are left out. The rest are ordered by update time as text, latest first,
  // and a missing time counts as an empty string and so goes last. Filtering yields a new array,
  // so sorting in place does not touch the list held in the store.
  const confirmed = trustedNumbers
    .filter((number) => number.confirmed)
    .sort((a, b) => (b.updateTime ?? '').localeCompare(a.updateTime ?? ''));
  const rows = confirmed.map(({ id, name }) => {
    const number = formatPhoneNumber(toWrittenId({ id }), false);
    // A named entry shows its name with the number beneath. Without a name the number moves up to
    // the title and the description stays blank, so it is not shown twice.
    return {
      id,
      title: name || number,
      description: name && number,
      // Deleting is offered only while more than one confirmed number exists. Unconfirmed ones do
      // not count: one confirmed and two unconfirmed gives false.
      onPress: () =>
        NavigationShortcuts.showTrustedNumbersManagement({
          trustedNumberId: id,
          canDeleteTrustedNumbers: confirmed.length > 1,
        }),
    };
  });
  const texts = 'OrvaBusinessLineScreen.trustedNumber';
  return (
    <NumberSection
      add={{
        onPress: () => NavigationShortcuts.showTrustedNumbersManagement({ addNew: true }),
        trackId: AnalyticsEvents.ADD_OUTBOUND_NUMBER,
      }}
      icon="phone_outgoing_filled"
      rows={rows}
      rowTrackId={AnalyticsEvents.OUTBOUND_NUMBER}
      texts={[`${texts}.thisNumber`, `${texts}.makesAndReceives`, `${texts}.makesAndReceivesDescription`]}
    />
  );
}

function OrvaBusinessLineCallForwarding({ numbers }: { numbers?: CallForwardingNumber[] | null }) {
  const count = numbers?.length ?? 0;
  // The list is copied first because sort works in place and the array belongs to the store. Ids
  // are compared as text in descending order, so "9" comes before "10".
  const rows = [...(numbers ?? [])]
    .sort((a, b) => (a.id < b.id ? 1 : -1))
    .map((number) => ({
      id: number.id,
      title: number.name,
      description: formatPhoneNumber(number.phoneNumber),
      // The whole entry is handed over, as the edit screen fills its form from it and compares
      // against it when saving.
      onPress: () =>
        NavigationShortcuts.showEditCallForwardingNumber({
          callForwardingNumber: number,
          canDeletePhoneNumbers: count > 1,
        }),
    }));
  // The link is passed on only when a list exists and is below the limit. An empty list still gets
  // it, whereas a null or undefined one does not, since its count of 0 says nothing about how many
  // entries there are.
  const add = {
    onPress: () => NavigationShortcuts.showAddCallForwardingNumber({ count }),
    trackId: AnalyticsEvents.ADD_INBOUND_NUMBER,
    trackMeta: source(),
  };
  const texts = 'OrvaBusinessLineScreen.callForwarding';
  return (
    <NumberSection
      add={numbers && count < MAX_FORWARDING_NUMBERS ? add : undefined}
      icon="phone_incoming_filled"
      rows={rows}
      rowTrackId={AnalyticsEvents.INBOUND_NUMBER}
      texts={[`${texts}.theseNumbers`, `${texts}.receive`, `${texts}.description`]}
    />
  );
}

/** The phones that make calls through the line, and those that ring for it. */
export function PhoneNumberSettingsScreen() {
  // Missing trusted numbers become an empty list, but missing forwarding numbers are passed on as
  // they are, because that section treats no list differently from an empty one.
  const line = usePhoneAccount();
  return (
    <Page
      isScrollView
      refreshControl={
        <RefreshControl onRefresh={() => void dispatch(PhoneAccountActions.load())} refreshing={false} />
      }
    >
      <OrvaBusinessLineTrustedNumber trustedNumbers={line?.trustedNumbers ?? []} />
      <SectionDivider />
      <OrvaBusinessLineCallForwarding numbers={line?.details?.callForwardingNumbers} />
    </Page>
  );
}
