import { Q } from '@nozbe/watermelondb';
import type { Clause } from '@nozbe/watermelondb/QueryDescription';
import { NOT_SUPPORT } from '../timelineLookups';

const containing = (text: string) => Q.like(`%${Q.sanitizeLikeString(text)}%`);

/** The list's query conditions. With `phoneNumbers` it is one contact's list, which is empty without a number. */
export function buildSearchQuery(query: string, phoneNumbers?: readonly (string | null)[]): Clause[] {
  const conditions: Clause[] = [NOT_SUPPORT, Q.sortBy('lastElementCreateTime', Q.desc)];
  if (query) conditions.push(Q.where('searchableString', containing(query.replaceAll(' ', ''))));
  if (phoneNumbers) {
    const matches = phoneNumbers.flatMap((number) =>
      number ? [Q.where('timelineId', containing(number))] : [],
    );
    conditions.push(matches.length > 0 ? Q.or(matches) : Q.where('id', Q.oneOf([])));
  }
  return conditions;
}
