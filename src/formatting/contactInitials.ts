export interface NamedPerson {
  initials?: string | null;
  givenName?: string | null;
  firstName?: string | null;
  familyName?: string | null;
  lastName?: string | null;
  emailAddresses?: readonly { email?: string | null }[] | null;
}

/** In the letter case of the names; the avatar draws capitals. */
export function getContactInitials(person: NamedPerson = {}): string {
  if (person.initials) return person.initials;
  const given = (person.givenName || person.firstName || '').trim();
  const family = (person.familyName || person.lastName || '').trim();
  if (given || family) return given.charAt(0) + family.charAt(0);
  return person.emailAddresses?.[0]?.email?.charAt(0) ?? '';
}
