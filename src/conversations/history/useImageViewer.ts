/*
 * Feeds an image viewer from the local database. A press on a picture reads the conversation's
 * pictures afresh, and a single setState then hands over the list, the start position and the open
 * flag, so the viewer opens together with its list.
 */
import { Q } from '@nozbe/watermelondb';
import { useCallback, useState } from 'react';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import { isImage } from '../../device/mediaContentType';
import { logError } from '../../utils/logError';
import { parseMedia } from '../storedJson';
import { queryElements } from '../timelineLookups';
import type { LocalTimelineId, MediaEntry } from '../timelineTypes';
import { shareMedia } from './mediaActions';

/** All pictures of a conversation, oldest first, also those beyond what the list has read. */
async function readPictures(timeline_id: LocalTimelineId): Promise<MediaEntry[]> {
  // The LIKE pattern only narrows the rows by their stored text. A row can hold several entries,
  // so isImage then picks the pictures among them.
  const rows = await queryElements(
    Q.where('timeline_id', timeline_id),
    Q.where('mediaUrls', Q.like('%image%')),
    Q.sortBy('createTime', Q.asc),
  );
  return rows.flatMap(({ mediaUrls }) => parseMedia(mediaUrls).filter(isImage));
}

/** The properties of a conversation's image viewer, and the handler that opens it at a picture. */
export function useImageViewer(timeline_id: LocalTimelineId = '') {
  const [state, setState] = useState({ imageUrls: [] as MediaEntry[], selectedIndex: 0, isOpen: false });
  const onImageClick = useCallback(
    (pressed: string) => {
      readPictures(timeline_id)
        .then((imageUrls) =>
          setState({
            imageUrls,
            selectedIndex: Math.max(
              0,
              imageUrls.findIndex(({ mediaUrl }) => mediaUrl === pressed),
            ),
            isOpen: true,
          }),
        )
        .catch((error) => logError('Unable to read the pictures', error));
    },
    [timeline_id],
  );
  // The index counts within state.imageUrls, the list given to the viewer. shareMedia logs its own
  // failures, so its promise needs no handler here.
  const onSharePressed = (index: number) => {
    void shareMedia(state.imageUrls[index]);
    Analytics.trackClick(eventName(AnalyticsEvents.VIEW_IMAGE, AnalyticsEvents.SHARE_IMAGE));
  };
  // Closing keeps the pictures and the index and only clears isOpen.
  return {
    onImageClick,
    viewer: { ...state, onCancel: () => setState({ ...state, isOpen: false }), onSharePressed },
  };
}
