/*
 * Builds the text of a contact card from whatever the user's profile holds. Each property is one
 * array entry that turns falsy when its value is missing, and the filter drops it, so no empty
 * properties are written. Line breaks within a value become spaces, because a line break would end
 * the property early.
 */
import { Buffer } from 'buffer';
import { getUserFullName } from '../../session/userHelpers';
import type { CurrentUser } from '../../state/sessionTypes';

/**
 * All fields are optional, so a caller can pass a reduced user to get a smaller card.
 */
export type CardUser = Partial<CurrentUser>;

/**
 * The street decides: without `address1` there is no address at all. Other missing parts stay as
 * empty places between the semicolons, since vCard tells them apart by position.
 */
function addressLine(company: NonNullable<CardUser['companyProfile']>): string {
  const { address1, address2, locality, region, postalCode, country } = company;
  if (!address1) return '';
  const street = address2 ? `${address1}, ${address2}` : address1;
  return `ADR;type=WORK:;;${[street, locality, region, postalCode, country].join(';')}`;
}

function photoLine({ profilePhotoData, profilePhotoFileType }: CardUser): string {
  if (!profilePhotoData || !profilePhotoFileType) return '';
  // 'image/png' gives PNG. A type without the 'image/' prefix has no second part and counts as
  // JPEG.
  const type = profilePhotoFileType.split('image/')[1] ?? 'jpeg';
  return `PHOTO;ENCODING=base64;TYPE=${type.toUpperCase()}:${profilePhotoData}`;
}

/** The user's contact card as a vCard 3.0, with the business number as the preferred one. */
export function formatVCard(user: CardUser, businessNumber?: string | null): string {
  const { givenName, familyName, title, email, phone, phoneType, phone2, phone2Type } = user;
  // The empty object lets the company's lines drop out like any other missing value.
  const company = user.companyProfile ?? {};
  return [
    'BEGIN:VCARD',
    'VERSION:3.0',
    'PRODID:-//Apple Inc.//iPhone OS 12.1.4//EN',
    (givenName || familyName) && `N:${familyName ?? ''};${givenName ?? ''};;;`,
    getUserFullName(user) && `FN: ${[givenName, familyName].filter(Boolean).join('  ')}`,
    company.companyName && `ORG:${company.companyName};`,
    title && `TITLE:${title}`,
    email && `EMAIL;type=INTERNET,WORK,PREF:${email}`,
    company.email && `EMAIL;type=INTERNET,WORK,PREF:${company.email}`,
    businessNumber && `TEL;type=WORK,VOICE,PREF:${businessNumber}`,
    phone && `TEL;type=${phoneType || 'Other'},VOICE:${phone}`,
    phone2 && `TEL;type=${phone2Type || 'Other'},VOICE:${phone2}`,
    addressLine(company),
    photoLine(user),
    company.website && `URL:${company.website}`,
    'END:VCARD',
  ]
    .filter(Boolean)
    .map((line) => String(line).replace(/\r\n|[\r\n]/g, ' '))
    .join('\n');
}

/** The same card as Base64, for attachments. */
export const generateEncodedVCard = (user: CardUser, businessNumber?: string | null): string =>
  Buffer.from(formatVCard(user, businessNumber), 'utf8').toString('base64');
