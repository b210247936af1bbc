/*
 * Lets the user pick how long calls and texts stay silenced, and whether an auto-reply is on
 * meanwhile. Picks live in local state laid over the stored snooze and reply, so the rows, the end
 * text and the switch show a pick first and the store otherwise. The header action dispatches only
 * what differs from the store and then goes back; the snooze is saved by its saga, which the
 * screen does not wait for. Ending a running snooze takes a separate path that ignores both picks.
 */
import { useEffect, useState } from 'react';
import { Analytics } from '../../../analytics/Analytics';
import { AnalyticsEvents } from '../../../analytics/AnalyticsEvents';
import Icon from '../../../components/Icon.component';
import ListItem from '../../../components/listItem/ListItem.component';
import { TrailingChevron } from '../../../components/listItem/ListItemParts';
import Page from '../../../components/Page.component';
import { Column } from '../../../components/RowOrColumn.component';
import SectionDivider from '../../../components/SectionDivider.component';
import { translate } from '../../../i18n/translate';
import { NavigationService } from '../../../navigation/NavigationService';
import { NavigationShortcuts } from '../../../navigation/NavigationShortcuts';
import { useHeaderActions } from '../../../navigation/useHeaderActions';
import type { SnoozeSettings } from '../../../session/accountDetailsReducer';
import { dispatch } from '../../../state/access';
import { useAppSelector } from '../../../state/hooks';
import { colors } from '../../../theme/palette';
import { useRunOnce } from '../../../utils/useRunOnce';
import { PhoneAccountActions } from '../../PhoneAccountActions';
import { switchAutoReply, useAutoReply } from '../autoReplies/autoReplies';
import { AutoReplyCard } from '../autoReplies/AutoReplyCard.component';
import { getEndText, isSameEnd, SNOOZE_WINDOWS, transformSnoozeSettings } from './snooze';
import { SnoozeActions } from './SnoozeActions';

/**
 * Lowers the first letter only, since the text continues a sentence begun by another one: "Abc
 * Def" becomes "abc Def", and an empty text stays empty.
 */
const lowerFirst = (text: string) => text.charAt(0).toLowerCase() + text.slice(1);

/** Silences the line for a while, or ends that. Nothing is sent before Done. */
export function SnoozeScreen() {
  const stored = useAppSelector(({ accountDetails }) => accountDetails.snoozeSettings);
  const reply = useAutoReply('snooze');
  // A colleague may have silenced the line since the app started.
  useEffect(() => void dispatch(PhoneAccountActions.load()), []);
  const [choice, setChoice] = useState<SnoozeSettings | null>(null);
  // Until the switch is flipped it follows the store, where saving an edited reply turns it on.
  const [replyChoice, setReplyChoice] = useState<boolean>();

  // A stored window may be null; it becomes undefined so that one comparison covers both. Without
  // a window no row is ticked and Done stays disabled, even if the reply switch was flipped.
  const endWindow = (choice ?? stored)?.endWindow ?? undefined;
  const endText = getEndText(choice ?? stored);
  const isReplyOn = replyChoice ?? reply.isActive;
  const trackMeta = { source: AnalyticsEvents.DO_NOT_DISTURB };

  const done = useRunOnce(async () => {
    // The window is counted again from now, not from the tap: a half hour picked at 12:00 and
    // confirmed at 12:05 ends at 12:35. The result is falsy, and no snooze is sent, when nothing
    // was picked or when the pick has the same end text and day as the stored snooze.
    const settings = choice && !isSameEnd(choice, stored) && transformSnoozeSettings(choice.endWindow);
    if (settings) {
      dispatch(SnoozeActions.updateSnoozeSettings(settings));
      Analytics.trackEvent(`${AnalyticsEvents.DO_NOT_DISTURB} ${AnalyticsEvents.SET}`, {
        duration: SNOOZE_WINDOWS[settings.endWindow].duration,
        autoReplyActive: isReplyOn,
      });
    }
    // An untouched switch mirrors the store, so the two are equal and nothing is sent for the
    // reply.
    if (isReplyOn !== reply.isActive) switchAutoReply('snooze', isReplyOn);
    NavigationService.back();
    return true;
  });
  // Runs as soon as its row is pressed, without Done, and drops any pick made on this screen.
  const resume = useRunOnce(async () => {
    dispatch(SnoozeActions.removeSnoozeSettings());
    NavigationService.back();
    return true;
  });
  useHeaderActions({ rightAction: done, disabled: endWindow === undefined });

  return (
    <Page isScrollView>
      {Boolean(getEndText(stored)) && (
        <ListItem
          description={`${translate('snooze.notifications.title')} ${lowerFirst(translate('snooze.notifications.paused'))} ${endText}`}
          numberOfLines={3}
          onPress={resume}
          title={translate('snooze.notifications.resume')}
          titleType="destructive"
          trackId={AnalyticsEvents.RESUME_NOTIFICATIONS}
          trackMeta={trackMeta}
        />
      )}
      <SectionDivider
        description={translate(endText ? 'snooze.notifications.adjust' : 'snooze.silenceCallsAndTexts')}
      />
      {SNOOZE_WINDOWS.map(({ label }, index) => (
        <ListItem
          isSelected={index === endWindow}
          key={label}
          onPress={() => setChoice(transformSnoozeSettings(index))}
          title={translate(label)}
          titleType={index === endWindow ? 'link' : 'normal'}
          trailing={
            <Column center="all">
              <Icon color={colors.colorLink} name="checkmark" visible={index === endWindow} />
            </Column>
          }
        />
      ))}
      <AutoReplyCard body={reply.body} isActive={isReplyOn} onToggle={setReplyChoice} type="snooze" />
      <ListItem
        onPress={NavigationShortcuts.showSnoozePreferences}
        title={translate('snooze.scheduledSnoozeLink')}
        trackId={AnalyticsEvents.AVAILABILITY_SCHEDULE}
        trackMeta={trackMeta}
        trailing={<TrailingChevron />}
      />
    </Page>
  );
}
