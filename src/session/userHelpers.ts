import type { CurrentUser } from '../state/sessionTypes';

/** What a service user, a Users row and the signed-in user have in common. */
type Named = Partial<
  Pick<CurrentUser, 'givenName' | 'familyName' | 'email' | 'phone' | 'company' | 'companyProfile'>
>;

const trimmed = (text?: string | null): string => text?.trim() ?? '';

export const getUserFullName = (user?: Named | null): string =>
  [trimmed(user?.givenName), trimmed(user?.familyName)].filter(Boolean).join(' ');

export const getUserDisplayName = (user?: Named | null): string =>
  getUserFullName(user) || trimmed(user?.email);

export const getUserFirstName = (user?: Named | null): string => trimmed(user?.givenName);

export const getUserCompany = (user?: Named | null): string => user?.companyProfile?.companyName ?? '';

export const getUserSignature = (user: Named): string =>
  [getUserFullName(user), user.company, user.email, user.phone].filter(Boolean).join('\n');

type Id = string | number;

function mapBy<User, Key extends keyof User>(
  users: readonly User[] | null | undefined,
  key: Key,
): Map<string, User> | undefined {
  if (!Array.isArray(users)) return undefined;
  return new Map(users.filter((user) => user[key]).map((user) => [String(user[key]), user]));
}

export const getIdMap = <User extends { id?: Id | null }>(users?: readonly User[] | null) =>
  mapBy(users, 'id');

interface Owned {
  ownerId?: Id | null;
  userId?: Id | null;
}

type WithUser<Item extends Owned, User> = Omit<Item, 'ownerId' | 'userId'> & { user?: User | { id: Id } };

function attach<Item extends Owned, User>(
  users: Map<string, User> | undefined,
  objects?: readonly Item[] | null,
) {
  if (!Array.isArray(objects)) return undefined;
  if (!users) return objects as Item[];
  return (objects as Item[]).map(({ ownerId, userId, ...rest }): WithUser<Item, User> => {
    const id = userId || ownerId;
    return { ...rest, user: id ? (users.get(String(id)) ?? { id }) : undefined };
  });
}

/** Puts a user in place of each object's owner id. An owner who is not among the users keeps the id alone. */
export const assignUsersToObjects = <Item extends Owned, User extends { id?: Id | null }>(
  users?: readonly User[] | null,
  objects?: readonly Item[] | null,
) => attach(getIdMap(users), objects);

/** The same for rows of the Users table, which keep the service's id as `userId`. */
export const assignUsersToObjectsRecords = <Item extends Owned, User extends { userId?: Id | null }>(
  users?: readonly User[] | null,
  objects?: readonly Item[] | null,
) => attach(mapBy(users, 'userId'), objects);

/** False for the placeholder row of an owner who is not in the user list. */
export const isNamedUser = (
  user: Partial<Record<'email' | 'familyName' | 'givenName', string | null>>,
): boolean => Boolean(user.givenName || user.familyName || user.email);
