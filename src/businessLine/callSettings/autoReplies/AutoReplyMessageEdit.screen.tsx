/*
 * Edits the text of one auto-reply and saves it from the header. The editor starts with text left
 * over from an earlier attempt if the session holds any, and otherwise with the current reply. It
 * compares the text with what was opened, both to ask before leaving and to decide whether a new
 * text is sent.
 */
import { useEffect, useState } from 'react';
import { Analytics } from '../../../analytics/Analytics';
import { AnalyticsEvents } from '../../../analytics/AnalyticsEvents';
import { eventName } from '../../../analytics/eventName';
import MultilineInput from '../../../components/inputs/MultilineInput.component';
import Page from '../../../components/Page.component';
import { translate } from '../../../i18n/translate';
import { routeParams } from '../../../navigation/NavigationParameters.component';
import { NavigationService } from '../../../navigation/NavigationService';
import { useAskBeforeLeaving } from '../../../navigation/useAskBeforeLeaving';
import { useHeaderActions } from '../../../navigation/useHeaderActions';
import { dispatch } from '../../../state/access';
import { useAppSelector } from '../../../state/hooks';
import type { AutoReplyType } from '../../../state/sessionTypes';
import { useRunOnce } from '../../../utils/useRunOnce';
import { PhoneAccountActions } from '../../PhoneAccountActions';
import { useAutoReply } from './autoReplies';

const MAX_LENGTH = 160;

/** Saving a reply also turns it on. */
function ReplyEditor({ autoReplyType = 'fromCall' }: { autoReplyType?: AutoReplyType }) {
  const { body } = useAutoReply(autoReplyType);
  // `useState` keeps the value of the first render, so the text survives here when the effect
  // below removes it from the store.
  const [unsaved] = useState(useAppSelector(({ session }) => session.typedReplies[autoReplyType]));
  // What was typed before counts as an edit, and like one goes with the screen.
  useEffect(() => {
    // The action carries no text, which clears the waiting one for this reply type.
    if (unsaved) dispatch({ type: PhoneAccountActions.AUTO_REPLY_TYPED, autoReplyType });
  }, [autoReplyType, unsaved]);
  // Leftover text has nothing to be equal to, so `null` makes it count as changed from the start.
  // The value is fixed on opening, so a later change of the account doesn't alter the comparison.
  const [opened] = useState(unsaved ? null : body);
  const [text, setText] = useState(unsaved ?? body);
  useAskBeforeLeaving({ input: text, opened });

  const save = useRunOnce(async () => {
    const { AUTO_REPLY, AUTO_REPLY_TYPE_MAP, CUSTOMIZE_SAVE } = AnalyticsEvents;
    // Unchanged text is sent as `null`, so a default that was merely displayed isn't passed on as
    // the user's own. Opened with "Hi" and saved as "Hi", the body is `null`; saved as "Hi!", it
    // is "Hi!".
    dispatch(PhoneAccountActions.enableAutoReply(autoReplyType, text === opened ? null : text));
    // `fromSms` is not looked up in the map and is tracked without a type.
    Analytics.trackClick(eventName(AUTO_REPLY, CUSTOMIZE_SAVE), {
      type: autoReplyType === 'fromSms' ? undefined : AUTO_REPLY_TYPE_MAP[autoReplyType],
    });
    // The screen closes right after the dispatch and doesn't wait for a response.
    NavigationService.back();
    return true;
  });
  useHeaderActions({ rightAction: save, disabled: false });

  return (
    <Page isScrollView padded>
      <MultilineInput
        autoFocus
        height={250}
        maxLength={MAX_LENGTH}
        noHorizontalMargin
        onChange={setText}
        placeholder={translate('autoReplyMessageEditScreen.placeholder')}
        showMaxLengthIndicator
        value={text}
      />
    </Page>
  );
}

export const AutoReplyMessageEditScreen = routeParams(ReplyEditor);
