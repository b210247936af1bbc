/*
 * Lists the call auto-replies as rows that open the editor, followed by links to the snooze
 * preferences and a help article. The rows are built from one table, and each reads its reply from
 * the phone account through `useAutoReply`. The missed-call row alone has a switch in its footer,
 * which changes the reply without opening the editor.
 */
import Divider from '../../../components/Divider.component';
import ListItem from '../../../components/listItem/ListItem.component';
import { LeadingIcon, Toggle, TrailingChevron } from '../../../components/listItem/ListItemParts';
import Page from '../../../components/Page.component';
import { Row } from '../../../components/RowOrColumn.component';
import SectionDivider from '../../../components/SectionDivider.component';
import { openHelpPage } from '../../../device/openHelpPage';
import { translate } from '../../../i18n/translate';
import { NavigationShortcuts } from '../../../navigation/NavigationShortcuts';
import { Typography } from '../../../theme/Typography';
import { Shortcuts } from '../settingsParts';
import { switchMissedCallReply, useAutoReply } from './autoReplies';

/**
 * Common prefix of the text keys on this screen, completed with a row's `texts` or a fixed ending.
 */
const TEXTS = 'settingsBusinessLine.callAutoReply.screen';
const SUPPORT_ARTICLE = '/help/missed-call-auto-response';

/**
 * The array order is the order on screen. `type` selects the reply, while `texts` selects the
 * translations, and the two differ: `nightlySnooze` reads its title from `businessHours.title`.
 * `label` is passed on untranslated as the accessibility label.
 */
const REPLIES = [
  { type: 'fromCall', texts: 'missed', icon: 'phone_missed', label: 'fromCall' },
  { type: 'snooze', texts: 'snooze', icon: 'moon_stroke', label: 'snooze' },
  { type: 'nightlySnooze', texts: 'businessHours', icon: 'clock', label: 'business-hours' },
] as const;

/**
 * The row and its footer switch act separately: a press on the row edits the text, and the switch
 * turns the reply on or off.
 */
function ReplyRow({ type, texts, icon, label }: (typeof REPLIES)[number]) {
  // A reply without a text shows this screen's own description instead of the default body. For
  // `fromCall` the key is `settingsBusinessLine.callAutoReply.screen.missed.description`. The
  // editor doesn't get this fallback and opens with the default body.
  const { body, isActive } = useAutoReply(type, `${TEXTS}.${texts}.description`);
  // Used as both the visible text and the switch's accessibility label, so the two can't drift
  // apart.
  const switchLabel = translate(`${TEXTS}.missed.enable`);
  return (
    <>
      <ListItem
        accessibilityLabel={label}
        description={body}
        footer={
          type === 'fromCall' && (
            <Row center="vertical" flex={1} padding="0 0 s3 0">
              <Toggle
                accessibilityLabel={switchLabel}
                enabled={isActive}
                noMarginLeft
                onChange={switchMissedCallReply}
              />
              <Typography.body2 style={{ flexShrink: 1 }}>{switchLabel}</Typography.body2>
            </Row>
          )
        }
        leading={<LeadingIcon name={icon} />}
        onPress={() => NavigationShortcuts.showAutoReplyMessageEditModal(type)}
        title={translate(`${TEXTS}.${texts}.title`)}
        trailing={<TrailingChevron />}
      />
      <Divider />
    </>
  );
}

/**
 * The type is unique within `REPLIES`, which makes it a stable key.
 */
export const CallAutoRepliesScreen = () => (
  <Page isScrollView>
    <SectionDivider description={translate(`${TEXTS}.blurb`)} />
    {REPLIES.map((reply) => (
      <ReplyRow key={reply.type} {...reply} />
    ))}
    <Shortcuts
      links={[
        {
          text: translate(`${TEXTS}.relatedShortcuts.manageBusinessHours`),
          accessibilityLabel: 'shortcut-business-hours',
          onPress: NavigationShortcuts.showSnoozePreferences,
        },
        {
          text: translate(`${TEXTS}.relatedShortcuts.supportArticle`),
          accessibilityLabel: 'shortcut-support-article',
          // Wrapped in a function so that the page opens on a press and not while the screen
          // renders.
          onPress: () => openHelpPage(SUPPORT_ARTICLE),
        },
      ]}
      title={translate(`${TEXTS}.relatedShortcuts.title`)}
    />
  </Page>
);
