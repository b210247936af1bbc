/*
 * Stars or unstars one element through the store. Only unstarring is followed by a snackbar, 800
 * ms after the dispatch and without waiting for its result.
 */
import { SnackbarUtil } from '../../components/overlays/SnackbarUtil';
import { translate } from '../../i18n/translate';
import { dispatch } from '../../state/access';
import { TimelineActions } from '../TimelineActions';
import type { TimelineId } from '../timelineTypes';

const SNACKBAR_AFTER_MS = 800;

export function setStar(timelineId: TimelineId, timelineElementId: string, starred: boolean): void {
  dispatch(TimelineActions.starTimelineElement(timelineId, timelineElementId, starred));
  if (!starred)
    setTimeout(
      () => SnackbarUtil.showSnackbar(translate('starredElementsList.snackbarText')),
      SNACKBAR_AFTER_MS,
    );
}
