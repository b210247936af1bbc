import { Q } from '@nozbe/watermelondb';
import type { SelectedMedia } from '../../device/MediaSelectionService';
import { randomUuid } from '../../host/digest';
import { deleteFile, listFiles, saveFile } from '../../host/files';
import { getAllDrafts } from '../../session/changeUser';
import { IS_OPTIMISTIC, queryElements } from '../timelineLookups';
import type { MediaPreview } from '../timelineTypes';

/**
 * The pictures and videos of drafts. They are copied to the documents folder, since the system may empty the
 * picker's folder before a draft or a failed message is sent.
 */
const PREFIX = 'draft-';

const keep = (uri: string, name: string): Promise<string> =>
  saveFile(uri, 'documents', `${PREFIX}${randomUuid()}${/\.\w+$/.exec(name)?.[0] ?? ''}`);

export async function keepDraftMedia({
  data: _data,
  ...media
}: SelectedMedia & { thumbnail?: string }): Promise<MediaPreview> {
  return {
    ...media,
    uri: await keep(media.uri, media.filename),
    thumbnail: media.thumbnail && (await keep(media.thumbnail, '.jpg')),
  };
}

/** Deletes the copies that neither a draft nor an unsent message refers to. */
export async function removeUnusedDraftFiles(): Promise<void> {
  const copies = (await listFiles('documents')).filter(({ name }) => name.startsWith(PREFIX));
  if (copies.length === 0) return;
  // The drafts first: a message that is being sent leaves them only once it has its row.
  const drafts = await getAllDrafts();
  const unsent = await queryElements(Q.where('mediaUrls', Q.like(`%${PREFIX}%`)), IS_OPTIMISTIC);
  const references = JSON.stringify([drafts, unsent.map(({ mediaUrls }) => mediaUrls)]);
  for (const { name, address } of copies) if (!references.includes(name)) await deleteFile(address);
}
