import type { IconName } from '../components/iconGlyphMap';
import { getPatternMatches, linkPatterns } from '../device/linkPatterns';
import { formatPhoneNumber } from '../formatting/phoneNumbers';
import { translate, type TextKey } from '../i18n/translate';

type Text = string | null | undefined;

/** What the screens show and do for one `locationType`. */
interface LocationType {
  icon?: IconName;
  /** Under the type's title in the invitations. Without a result the location is shown as stored. */
  describeInvitation?: (location: string) => string | null;
  /** Under the title of a type with a fixed location, while booking. */
  describeBooking?: (location: string) => string | null;
  /** The booking supplies the location: which input takes it, and the text that asks for it. */
  input?: { kind: 'address' | 'link' | 'phone'; requirement: TextKey };
  /** The button of the details. */
  action?: 'call' | 'navigate' | 'start';
  /** Who calls whom, with and without the contact's name. */
  callTexts?: { named: TextKey; unnamed: TextKey };
}

export const findPhoneNumber = (text: Text): string | undefined =>
  getPatternMatches(linkPatterns.phone, text)[0]?.trim();
export const findWebAddress = (text: Text): string | undefined =>
  getPatternMatches(linkPatterns.url, text)[0];

const formatNumberIn = (location: Text) => formatPhoneNumber(findPhoneNumber(location));
const describeZoom = () => translate('appointments.typeDescriptions.zoom');

function describeWebMeeting(location: string): string | null {
  const url = findWebAddress(location);
  return url ? translate('appointments.typeDescriptions.web', { url }) : null;
}

const LOCATION_TYPES: Record<string, LocationType | undefined> = {
  IN_PERSON: { icon: 'location-filled', action: 'navigate' },
  CLIENT_SET_IN_PERSON: {
    icon: 'location-filled',
    action: 'navigate',
    describeInvitation: () => translate('appointments.typeDescriptions.clientInPerson'),
    input: { kind: 'address', requirement: 'appointments.addressRequired' },
  },
  PHONE: {
    icon: 'phone_incoming_filled',
    callTexts: {
      named: 'appointments.locationDescription.phone',
      unnamed: 'appointments.locationDescription.phoneDefault',
    },
    describeBooking: formatNumberIn,
    describeInvitation: (location) => {
      const number = formatNumberIn(location);
      return number && translate('appointments.typeDescriptions.phone', { number });
    },
  },
  CLIENT_SET_PHONE: {
    icon: 'phone_outgoing_filled',
    action: 'call',
    callTexts: {
      named: 'appointments.locationDescription.clientPhone',
      unnamed: 'appointments.locationDescription.clientPhoneDefault',
    },
    describeInvitation: () => translate('appointments.typeDescriptions.clientPhone'),
    input: { kind: 'phone', requirement: 'appointments.phoneRequired' },
  },
  ONLINE: {
    icon: 'desktop-filled',
    action: 'start',
    describeBooking: describeWebMeeting,
    describeInvitation: describeWebMeeting,
  },
  ONLINE_ZOOM: {
    icon: 'desktop-filled',
    action: 'start',
    describeBooking: describeZoom,
    describeInvitation: describeZoom,
  },
  CLIENT_SET_ONLINE: {
    icon: 'desktop-filled',
    action: 'start',
    describeInvitation: () => translate('appointments.typeDescriptions.clientUrl'),
    input: { kind: 'link', requirement: 'appointments.meetingLinkRequired' },
  },
};

export const getLocationType = (type?: { locationType: string | null } | null): LocationType =>
  LOCATION_TYPES[type?.locationType ?? ''] ?? {};

/** Where an appointment takes place; for a call, who calls whom. `name` is the contact's short name. */
export function describeLocation(
  location: Text,
  type: { locationType: string | null } | null | undefined,
  name: string,
): string {
  const { callTexts } = getLocationType(type);
  const number = callTexts && formatNumberIn(location);
  if (!callTexts || !number) return location ?? '';
  return translate(name ? callTexts.named : callTexts.unnamed, { name, number });
}
