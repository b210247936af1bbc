/*
 * Emulates sharing with a dialog: a text goes to the clipboard, a file to the downloads. What the
 * user accepts is also listed in `shared`, which the controls expose; a cancelled dialog adds
 * nothing to it.
 */
import { offerDownload, readContent } from './browserFiles';
import { setClipboardText } from './clipboard';
import { exposeControls } from './controls';
import { textOf, type SharedText } from './sharedText';
import { askInSystemDialog } from './systemDialog';

const shared: string[] = [];
exposeControls('share', { shared });

/** A browser has no other apps to share with: its sheet copies the text. */
export async function shareText(content: SharedText): Promise<boolean> {
  const text = textOf(content);
  const answer = await askInSystemDialog(text, { copy: 'Copy', cancel: 'Cancel' });
  if (answer === 'cancel') return false;
  shared.push(text);
  await setClipboardText(text);
  return true;
}

export async function shareFile(address: string, contentType: string): Promise<void> {
  const answer = await askInSystemDialog(`Share a file (${contentType})`, { save: 'Save', cancel: 'Cancel' });
  // Resolves just as after saving, so the caller cannot tell the two apart.
  if (answer === 'cancel') return;
  shared.push(address);
  offerDownload(address, await readContent(address));
}
