/*
 * Lets the user take or choose a picture or video and puts it in a draft. Camera, library and the
 * resumed camera result share `loadSelectedMedia`, which marks the draft as choosing, awaits the
 * selection, copies the media and stores the preview. The `isChoosingMedia` mark links the parts:
 * it shows whether the draft was sent in the meantime, and after a restart it tells which draft
 * was waiting. Failures end in `explain`, so callers need not handle those of the selection or the
 * copying.
 */
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { showPermissionPlaceholder } from '../../components/PermissionPlaceholder.component';
import { MediaFormat } from '../../device/MediaFormat';
import { MediaSelectionService, type MediaSelection } from '../../device/MediaSelectionService';
import type { PermissionType } from '../../device/permissionContent';
import { FeatureFlags, isFeatureFlagEnabled } from '../../flags/featureFlags';
import { asTransactionalNumber } from '../../formatting/transactionalNumber';
import { showAlert } from '../../host/alert';
import type { TextKey } from '../../i18n/textKeys';
import { translate } from '../../i18n/translate';
import { getState } from '../../state/access';
import { logError } from '../../utils/logError';
import { getMessageInput } from '../conversationScreensReducer';
import type { TimelineId } from '../timelineTypes';
import { keepDraftMedia } from './draftFiles';
import { changeDraft, hasAttachment } from './drafts';

/**
 * Keys are the exact error messages to match; a message that differs in one character falls
 * through to the generic alert.
 */
const LIMITS = new Map<string, TextKey>([
  ['media_duration_exceeded', 'errors.media.duration'],
  ['media_file_size_exceeded', 'errors.media.fileSize'],
]);

/**
 * Two different messages lead to the same placeholder, because the camera may be refused under
 * either wording.
 */
const REFUSALS = new Map<string, PermissionType>([
  ["Permissions weren't granted", 'cameraAndStorage'],
  ['Camera permissions not granted', 'cameraAndStorage'],
  ['Photo library permissions not granted', 'photoLibrary'],
]);

/**
 * Tries a size or duration limit first, then a refused permission. Only an error that matches
 * neither is logged, since the other two are expected outcomes.
 */
function explain(error: unknown): void {
  // A thrown value that is not an Error becomes an empty message, which is in neither map and so
  // gets the generic alert.
  const message = error instanceof Error ? error.message : '';
  const limit = LIMITS.get(message);
  const permission = REFUSALS.get(message);
  if (limit)
    showAlert(translate('errors.media.title'), translate(limit), [{ text: translate('ok') }], {
      cancelable: false,
    });
  else if (permission) showPermissionPlaceholder(permission);
  else {
    logError('Unable to attach media', error);
    showAlert(translate('errors.generic'));
  }
}

/** A new message that was sent meanwhile has become a conversation, whose draft the attachment now belongs to. */
function findDraftKey(key: TimelineId | undefined): TimelineId | undefined {
  // The new-message draft has no key. If it has lost both its choosing mark and any attachment but
  // still holds a `phoneNumber`, that number becomes the key. While the mark is still set, the
  // result is undefined and the shared draft gets the media. A key that was given is returned
  // unchanged.
  const draft = getMessageInput(getState(), key);
  const isSent = !draft.isChoosingMedia && !hasAttachment(draft);
  return key ?? ((isSent && draft.phoneNumber) || undefined);
}

/** A chosen picture or video takes the place of the draft's text. */
async function loadSelectedMedia(
  key: TimelineId | undefined,
  selecting: Promise<MediaSelection>,
  source: string,
): Promise<void> {
  // Set before the first await, so the mark is in the state while the camera or library is open.
  changeDraft(key, { isChoosingMedia: true });
  try {
    const selection = await selecting;
    // Canceling leaves the typed text as it was; the `finally` block still clears the mark.
    if (selection.resolution === 'cancel') return;
    const isVideo = selection.resolution === 'video-selected';
    Analytics.trackEvent(isVideo ? AnalyticsEvents.VIDEO_INSERTED : AnalyticsEvents.IMAGE_INSERTED, {
      source,
    });
    // Only videos go through `prepareMediaPreview`. The copy must be finished before the draft
    // changes, so that the draft refers to the kept file and not to the picker's.
    const mediaPreview = await keepDraftMedia(
      isVideo ? await MediaFormat.prepareMediaPreview(selection) : selection,
    );
    // The key is looked up after the awaits, since the message may have been sent during them.
    // `body` and `file` are named as undefined because `changeDraft` merges, and omitted fields
    // would survive.
    changeDraft(findDraftKey(key), { body: undefined, file: undefined, mediaPreview });
  } catch (error) {
    explain(error);
  } finally {
    // Uses the original key, as that is where the mark was set. The merge keeps a preview that was
    // stored just before.
    changeDraft(key, { isChoosingMedia: undefined });
  }
}

export const attachPhoto = (key?: TimelineId): Promise<void> =>
  loadSelectedMedia(key, MediaSelectionService.takePhoto({ includeBase64: false }), AnalyticsEvents.CAMERA);

export function attachFromLibrary(key?: TimelineId): Promise<void> {
  // With the flag off, the library offers photos only.
  const mediaType = isFeatureFlagEnabled(getState(), FeatureFlags.MMS_VIDEOS) ? 'mixed' : 'photo';
  return loadSelectedMedia(
    key,
    MediaSelectionService.selectMedia({ includeBase64: false, mediaType }),
    AnalyticsEvents.MEDIA_SELECTION,
  );
}

/**
 * Android may end the app while the camera is open. The draft that the picture was taken for gets it at the next start.
 */
export async function finishAttaching(): Promise<void> {
  // The mark is cleared after each finished attempt, so a draft that still has it was interrupted.
  // Only the first such draft is taken; with none, the key is undefined and nothing is requested.
  const drafts = Object.entries(getState().conversationScreens);
  const [key] = drafts.find(([, draft]) => draft?.messageInput.isChoosingMedia) ?? [];
  if (key === undefined) return;
  const selecting = MediaSelectionService.takeInterrupted({ includeBase64: false });
  await loadSelectedMedia(asTransactionalNumber(key), selecting, AnalyticsEvents.CAMERA);
}
