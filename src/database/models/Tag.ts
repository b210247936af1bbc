/*
 * A tag that finds its contacts through the ContactTags join table.
 */
import { Q } from '@nozbe/watermelondb';
import { keep, recordModel } from '../recordModel';
import { CONTACT_TABLE_NAME } from '../tables/Contact';
import { CONTACT_TAG_TABLE_NAME } from '../tables/ContactTag';
import { TagSchema } from '../tables/Tag';
import type { Contact } from './Contact';

export class Tag extends recordModel(TagSchema, {
  hasMany: { ContactTags: 'tag_id' },
}) {
  get contacts() {
    // Q.on needs the association on the queried side, so the Contact model has to declare
    // ContactTags for this query to work.
    return keep(this, 'contacts', () =>
      this.collections
        .get<Contact>(CONTACT_TABLE_NAME)
        .query(Q.on(CONTACT_TAG_TABLE_NAME, 'tag_id', this.id)),
    );
  }
}
