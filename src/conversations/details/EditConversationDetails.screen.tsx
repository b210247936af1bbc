/*
 * Keeps a draft of the group's name in local state and dispatches it when navigation is about to
 * remove the screen. The input shows the draft once there is one and the stored name before that.
 * Typing and the clear button change only the draft, so the record stays as it was until the
 * listener calls save.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import ClearableInput from '../../components/inputs/ClearableInput.component';
import Input from '../../components/inputs/Input.component';
import { SnackbarUtil } from '../../components/overlays/SnackbarUtil';
import Page from '../../components/Page.component';
import { Row } from '../../components/RowOrColumn.component';
import SectionDivider from '../../components/SectionDivider.component';
import { translate } from '../../i18n/translate';
import { routeParams } from '../../navigation/NavigationParameters.component';
import { dispatch } from '../../state/access';
import { useRecordTimeline } from '../observeTimelines';
import { TimelineActions } from '../TimelineActions';
import type { TimelineRef } from '../timelineTypes';

/** Edits a group's name. There is no Save: leaving the screen saves. */
export const EditConversationDetailsScreen = routeParams(function EditConversationDetails({
  timeline_id,
  timelineId,
}: TimelineRef) {
  const navigation = useNavigation();
  const timeline = useRecordTimeline({ timeline_id, timelineId });
  // Undefined means untouched, while an empty string means cleared. The input's value relies on
  // this: after a clear, ?? keeps the empty string instead of bringing the stored name back.
  const [text, setText] = useState<string>();

  // An effect event sees the timeline and text of the latest render, although the listener is
  // added only once. An ordinary closure from the first render would still hold an undefined text
  // and save nothing.
  const save = useEffectEvent(() => {
    // Leaves without a dispatch or a snackbar if the draft was never touched or ends where it
    // began: "Family" edited to "Family 2" and back counts as unchanged. A cleared name differs
    // from "Family", so it is saved as an empty string.
    if (!timeline || text === undefined || text === timeline.name) return;
    dispatch(TimelineActions.updateTimelineName(timeline.timelineId, text));
    SnackbarUtil.showSnackbar(translate('editConversationDetailsScreen.nameUpdated'));
  });
  // addListener returns its own unsubscribe function, which the effect hands back as clean-up. The
  // event fires while the screen is still mounted, so the draft can still be read.
  useEffect(() => navigation.addListener('beforeRemove', () => save()), [navigation]);

  const label = translate('editConversationDetailsScreen.groupName');
  return (
    <Page isScrollView>
      <SectionDivider description={translate('editConversationDetailsScreen.description')} />
      <Row margin="s3">
        <ClearableInput
          fsClass="fs-mask"
          label={label}
          onClear={() => setText('')}
          render={() => (
            <Input
              fsClass="fs-mask"
              onChangeText={(typed) => setText(typed)}
              title={label}
              trackId="group-name-update"
              value={text ?? timeline?.name ?? ''}
            />
          )}
          testID="group-name-clear"
        />
      </Row>
    </Page>
  );
});
