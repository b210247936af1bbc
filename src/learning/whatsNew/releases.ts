/*
 * Builds the release history from a table written in code, tailored to the current account,
 * edition and device. `note` turns an id and a few options into translated text segments,
 * `release` groups notes under a version and date, and `getWhatsNewItems` evaluates the conditions
 * and drops the entries that fail them. Nothing is cached: each call reads the flags and
 * translates the texts again. Pressing a linked segment runs its action and then reports the
 * click.
 */
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import type { IconName } from '../../components/iconGlyphMap';
import { isIOS } from '../../device/appInfo';
import { isMobileEdition } from '../../flags/featureFlags';
import { isOrvaPhoneSetUp, isPhoneAccountAllowed } from '../../flags/lineChecks';
import { formatMediumDate } from '../../formatting/dates';
import type { TextKey } from '../../i18n/textKeys';
import { translate } from '../../i18n/translate';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { dispatch, getState } from '../../state/access';
import { AppActions } from '../../state/AppActions';

/**
 * A stretch of a note's text with one style. `onPress` makes it a link.
 */
type NoteSegment = { text: string; strong?: boolean; onPress?: () => void };

export interface ReleaseNote {
  /**
   * Names the note in the translation keys and is its React key in the list, so it must be unique
   * within a release.
   */
  id: string;
  iconName: IconName;
  iconSize?: number;
  body: NoteSegment[];
}

/**
 * The default is a single plain segment. Positions in `bold` and `link` count from 0, so with a
 * `count` of 3 the valid ones are 0 to 2.
 */
interface NoteOptions {
  iconSize?: number;
  /** How many segments the text has. */
  count?: number;
  /** Positions of the bold segments. */
  bold?: number[];
  /**
   * `position` must be below `count`, because the handler is set on a segment that has to exist.
   * `click` is the name reported when the link is pressed.
   */
  link?: [position: number, action: () => void, click: string];
}

function note(
  id: string,
  iconName: IconName,
  { bold = [], count = 1, iconSize, link }: NoteOptions = {},
): ReleaseNote {
  // Each segment has its own key, ending in its position: 'qr' with a count of 2 reads
  // `moreScreen.whatsNewContent.qr.0` and `.1`. The cast is needed because `id` is an ordinary
  // string, so the compiler does not check these keys. `count` has to match the number of texts in
  // the translations.
  const body = Array.from({ length: count }, (_, position): NoteSegment => ({
    text: translate(`moreScreen.whatsNewContent.${id}.${position}` as TextKey),
    strong: bold.includes(position),
  }));
  // The handler is added after the segments are built, so only the linked one has `onPress`, and
  // the list uses its presence to style a link. The action comes before the report, so an action
  // that throws is not reported as a click.
  if (link) {
    const [position, action, click] = link;
    body[position].onPress = () => {
      action();
      Analytics.trackClick(click, { source: AnalyticsEvents.WHATS_NEW });
    };
  }
  return { id, iconName, iconSize, body };
}

/**
 * `day` has the form YYYY-MM-DD, because it is completed to a full UTC timestamp before
 * formatting. Notes may be `false`, which lets callers write `condition && note(...)`; those are
 * removed here, possibly leaving `data` empty.
 */
const release = (title: string, day: string, ...notes: (ReleaseNote | false)[]) => ({
  title,
  releaseDate: formatMediumDate(`${day}T07:00:00.000Z`),
  data: notes.filter((each) => each !== false),
});

/**
 * This link goes through the store as a deep link, unlike the others, which call a navigation
 * shortcut.
 */
const showConversations = () => dispatch(AppActions.setDeepLinkUrl('orva://communications'));
const editAutoReply = () => NavigationShortcuts.showAutoReplyMessageEditModal('fromCall');

/** The releases, newest first, with the notes that apply to this account and device. */
export function getWhatsNewItems() {
  const hasLine = isPhoneAccountAllowed();
  const isFullEdition = !isMobileEdition(getState());
  // Taken out of the object and later called on their own, so these shortcuts must work without
  // `this`.
  const { showLearnSupportScreen, showVoicemailGreetingsList } = NavigationShortcuts;
  // Shared by the notes with a smaller icon, and spread where a note needs further options.
  const small = { iconSize: 10 };
  // Conditions act on two levels. One in front of `release` removes the whole version, as for
  // 2.3.0 without a line, while one in front of `note` removes only that note. The order is the
  // written order, since nothing sorts by date, so a new release goes at the top. Titles are React
  // keys in the list and must not repeat.
  return [
    release(
      '2.7.0',
      '2021-10-01',
      note('qr', 'contact_card', { count: 2, iconSize: 16 }),
      note('inline', 'messages_bubble'),
    ),
    isOrvaPhoneSetUp() &&
      release(
        '2.5.0',
        '2021-08-05',
        note('dialer', 'dialer'),
        note('callVerification', 'phone_outgoing', { count: 2 }),
      ),
    hasLine && release('2.3.0', '2021-04-13', note('groupMessaging', 'messages_bubble', { count: 2 })),
    release('2.1.0', '2021-02-04', note('appointmentsv2', 'appointment', { count: 9, bold: [2, 4, 7] })),
    release(
      '2.0.0',
      '2020-10-08',
      isFullEdition && note('invoices', 'dollar', { count: 3, bold: [1] }),
      hasLine &&
        note('unifiedComms', 'messages_bubble', {
          count: 5,
          link: [2, showConversations, AnalyticsEvents.COMMUNICATIONS],
        }),
      isIOS() && note('siri', 'mic_outline'),
    ),
    release('1.15.0', '2020-05-05', note('callForwarding', 'phone_forward_filled')),
    release('1.14.11', '2020-03-17', note('notificationSounds', 'speaker_outline')),
    release('1.14.10', '2020-02-25', note('onboardingVideos', 'play_circle')),
    release('1.14.6', '2020-02-14', note('contactFypesFilter', 'filter', small)),
    release('1.14.0', '2020-02-08', note('globalFab', 'add_circle')),
    release(
      '1.13.11',
      '2020-01-27',
      hasLine && note('snooze', 'nightly_snooze'),
      note('smsTemplates', 'templates'),
    ),
    release(
      '1.12.11',
      '2019-12-04',
      isFullEdition && note('appointments', 'calendar'),
      note('emailTemplates', 'templates'),
    ),
    release(
      '1.11.0',
      '2019-10-21',
      isFullEdition && note('bookNow', 'calendar'),
      note('deviceContactSearch', 'search'),
      hasLine &&
        note('autoReply', 'zap_outline', {
          count: 3,
          link: [1, editAutoReply, AnalyticsEvents.AUTO_REPLY_SETTINGS],
        }),
    ),
    release(
      '1.10.0',
      '2019-10-02',
      note('tutorials', 'play_circle', {
        count: 3,
        link: [1, showLearnSupportScreen, AnalyticsEvents.LEARNING_AND_SUPPORT],
      }),
    ),
    release(
      '1.9.2',
      '2019-09-28',
      note('quickActions', 'zap_outline'),
      note('tagsSearch', 'tag'),
      hasLine &&
        note('voicemailGreeting', 'voicemail', {
          ...small,
          count: 3,
          link: [1, showVoicemailGreetingsList, AnalyticsEvents.VOICEMAIL_GREETING_LIST],
        }),
    ),
    release('1.8.2', '2019-08-17', note('tasks', 'tasks')),
    hasLine &&
      release(
        '1.8.1',
        '2019-08-06',
        note('callHistoryFiltering', 'filter', small),
        note('callerId', 'smiley'),
        note('voicemail', 'voicemail', small),
        note('voicemailTranscription', 'voicemail', small),
      ),
  ].filter((each) => each !== false);
}
