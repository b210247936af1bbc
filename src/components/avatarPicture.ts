import SparkMD5 from 'spark-md5';
import { settings } from '../config/settings';
import type { NamedPerson } from '../formatting/contactInitials';
import type { IconName } from './iconGlyphMap';

export interface AvatarContact extends NamedPerson {
  id?: string | number;
  avatarIcon?: IconName | null;
  thumbnailPath?: string | null;
  avatarUri?: string | null;
  cache_emailAddress?: string | null;
}

/** Requests a 404 when there is no picture, so that the initials stay. */
export function getGravatarUri(
  { cache_emailAddress: email }: AvatarContact,
  size: number,
): string | undefined {
  if (typeof email !== 'string' || !settings.avatarHost) return undefined;
  return `https://${settings.avatarHost}/avatar/${SparkMD5.hash(email.trim().toLowerCase())}?s=${size}&d=404`;
}

export const getImageUri = (uri: string | null | undefined, contact: AvatarContact, size: number) =>
  uri || contact.avatarUri || getGravatarUri(contact, size);

/** Resolves to the URL if it serves a picture. Local files respond with status 0. */
export async function fetchImageUri(uri: string | undefined): Promise<string | undefined> {
  if (!uri) return undefined;
  try {
    const { status } = await fetch(uri);
    return status === 200 || status === 0 ? uri : undefined;
  } catch {
    return undefined; // Offline: the initials stay.
  }
}

export function initialsSize(size: number, largeFont: boolean, singleInitial: boolean): number {
  const divisor = largeFont ? (singleInitial ? 6 : 7) : 8;
  return Math.round((size * Math.PI) / divisor);
}
