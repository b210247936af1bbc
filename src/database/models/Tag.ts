import { recordModel } from '../recordModel';
import { TagSchema } from '../tables/Tag';

export class Tag extends recordModel(TagSchema, {
  hasMany: { ContactTags: 'tag_id' },
}) {}
