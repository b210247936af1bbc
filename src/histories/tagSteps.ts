/*
 * Describes tags for the histories, with the description as the only field that changes. Drafts go
 * from `create` or `open` through `type` to `save`, and the presence of an id tells the two
 * origins apart.
 */
import { formSteps } from './formSteps';

interface TagDraft {
  /**
   * Missing until the tag is stored. With id 7, `save` sends the id and description; without one,
   * the name and description.
   */
  id?: number;
  name: string;
  description: string;
}

export const tags = formSteps<TagDraft, true>({
  kind: 'Tag',
  fields: ['description'],
  create: (_phone, name) => ({ name, description: '' }),
  open: async ({ app }, id) => {
    const row = (await app.getRecords({ tableName: 'Tags' }).fetch()).find(({ tagId }) => tagId === id);
    return row ? { id, name: row.name ?? '', description: row.description ?? '' } : null;
  },
  read: ({ description }) => description,
  type: (draft, _field, description) => ({ ...draft, description }),
  // The editor of a stored tag sends only what was typed.
  save: async ({ app }, { id, name, description }) =>
    (await app.saveTag(id ? { id, description } : { name, description })) || null,
  changeOnWeb: ({ account }, id, _field, description) =>
    void Object.assign(
      account.tags.find((tag) => tag.id === id)!,
      { description },
    ),
  remove: (phone, id) => phone.dispatch({ type: 'DELETE_TAG', tagIds: [id] }),
  show: (phone) => phone.dispatch({ type: 'FETCH_TAGS' }),
  // Missing texts become empty ones here and in `atService`, so that null on one side and '' on
  // the other don't count as a difference.
  onPhone: (phone) =>
    phone.run(async () =>
      (await phone.app.getRecords({ tableName: 'Tags' }).fetch()).map(({ tagId, name, description }) => ({
        name: name ?? '',
        id: tagId,
        values: { description: description ?? '' },
      })),
    ),
  atService: ({ account }) =>
    account.tags.map(({ id, name, description }) => ({
      name: name ?? '',
      id,
      values: { description: description ?? '' },
    })),
});
