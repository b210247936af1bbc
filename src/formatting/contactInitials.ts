export interface NamedPerson {
  initials?: string | null;
  givenName?: string | null;
  firstName?: string | null;
  familyName?: string | null;
  lastName?: string | null;
  emailAddresses?: readonly { email?: string | null }[] | null;
}

/** Split by code point: an emoji takes two UTF-16 units. */
export const firstCharacter = (text: string): string => Array.from(text)[0] ?? '';

/** In the letter case of the names; the avatar draws capitals. */
export function getContactInitials(person: NamedPerson = {}): string {
  if (person.initials) return person.initials;
  const given = (person.givenName || person.firstName || '').trim();
  const family = (person.familyName || person.lastName || '').trim();
  if (given || family) return firstCharacter(given) + firstCharacter(family);
  return firstCharacter(person.emailAddresses?.[0]?.email ?? '');
}
