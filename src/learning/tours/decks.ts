/*
 * Holds the content of the feature tours as plain data: for each area its route, title, ordered
 * slides and the area that follows. The tour screens and the peek preview both read this table, so
 * a slide's position in its array is also the `index` passed between them. Texts are stored as
 * translation keys and translated when rendered. Following `next` from calling leads to messaging,
 * contactManagement, automation and back to calling.
 */
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import type { IconName } from '../../components/iconGlyphMap';
import type { TextKey } from '../../i18n/textKeys';
import { RouteNames, type RouteName } from '../../navigation/routes';
import type { Scene } from '../pictures/Scene.component';
import { scenes } from '../pictures/scenes';

/**
 * These names are the keys of `decks`, and they also look up the analytics name in
 * `PREVIEW_TYPE_MAP`. A new area needs a deck, which the `Record` type enforces, and an entry in
 * that map.
 */
export type Area = 'calling' | 'messaging' | 'contactManagement' | 'automation';

export interface Slide {
  image: Scene;
  /**
   * The full caption in the tour. It doubles as the slide's React key in the tour and in the card
   * row, so it must be unique within a deck.
   */
  text: TextKey;
  /** The shorter title on the peek preview's card. */
  cardText?: TextKey;
}

interface Deck {
  /**
   * The screen that shows this deck. Peek cards navigate to it with a slide's `index`, and the
   * previous deck's button does so with index 0.
   */
  route: RouteName;
  icon: IconName;
  title: TextKey;
  /**
   * The order matters: it is the order of swiping, and the last entry is the one that carries the
   * `next` button. The button texts in `decks` use keys named after that last slide, so moving
   * another slide to the end calls for a new button text too.
   */
  slides: Slide[];
  /** The button on the last slide. The decks form a ring. */
  next: { area: Area; text: TextKey };
}

/**
 * Key prefixes for the four decks. As `const` strings they keep their literal types, so a key such
 * as `${CALLING}.title` can be checked against `TextKey` as the complete text
 * 'explore.preview.calling.title'.
 */
const CALLING = 'explore.preview.calling';
const MESSAGING = 'explore.preview.messaging';
const CONTACTS = 'explore.preview.contacts';
const AUTOMATION = 'explore.preview.automation';

/** The tour of each feature area. It also makes the area's rows and peek cards. */
export const decks: Record<Area, Deck> = {
  calling: {
    route: RouteNames.APP_PREVIEW_CALLING,
    icon: 'phone-call',
    title: `${CALLING}.title`,
    slides: [
      { image: scenes.secondLine, text: `${CALLING}.businessLine.text` },
      { image: scenes.callerId, text: `${CALLING}.callId.text` },
      {
        image: scenes.afterCall,
        text: `${CALLING}.callNotesTasks.text`,
        cardText: `${CALLING}.callNotesTasks.cardText`,
      },
      {
        image: scenes.missedCall,
        text: `${CALLING}.missedCalls.text`,
        cardText: `${CALLING}.missedCalls.cardText`,
      },
      {
        image: scenes.greetings,
        text: `${CALLING}.voicemailGreetings.text`,
        cardText: `${CALLING}.voicemailGreetings.cardText`,
      },
      {
        image: scenes.transcription,
        text: `${CALLING}.voicemailTranscription.text`,
        cardText: `${CALLING}.voicemailTranscription.cardText`,
      },
      { image: scenes.callActivity, text: `${CALLING}.callActivity.text` },
    ],
    next: { area: 'messaging', text: `${CALLING}.callActivity.button` },
  },
  messaging: {
    route: RouteNames.APP_PREVIEW_MESSAGING,
    icon: 'messages_bubble',
    title: `${MESSAGING}.title`,
    slides: [
      { image: scenes.conversation, text: `${MESSAGING}.1to1.text`, cardText: `${MESSAGING}.1to1.cardText` },
      { image: scenes.autoReply, text: `${MESSAGING}.autoReply.text` },
      {
        image: scenes.messageMenu,
        text: `${MESSAGING}.quickActions.text`,
        cardText: `${MESSAGING}.quickActions.cardText`,
      },
      { image: scenes.shareCard, text: `${MESSAGING}.share.text`, cardText: `${MESSAGING}.share.cardText` },
    ],
    next: { area: 'contactManagement', text: `${MESSAGING}.share.button` },
  },
  contactManagement: {
    route: RouteNames.APP_PREVIEW_CONTACTS,
    icon: 'contacts',
    title: `${CONTACTS}.title`,
    slides: [
      { image: scenes.activity, text: `${CONTACTS}.activity.text` },
      { image: scenes.details, text: `${CONTACTS}.details.text` },
      { image: scenes.notes, text: `${CONTACTS}.notes.text` },
      { image: scenes.tasks, text: `${CONTACTS}.tasks.text` },
      { image: scenes.email, text: `${CONTACTS}.email.text` },
      { image: scenes.scanned, text: `${CONTACTS}.addContacts.text` },
    ],
    next: { area: 'automation', text: `${CONTACTS}.addContacts.button` },
  },
  automation: {
    route: RouteNames.APP_PREVIEW_AUTOMATION,
    icon: 'zap_outline',
    title: `${AUTOMATION}.title`,
    slides: [
      { image: scenes.reminder, text: `${AUTOMATION}.taskReminders.text` },
      {
        image: scenes.templates,
        text: `${AUTOMATION}.templates.text`,
        cardText: `${AUTOMATION}.templates.cardText`,
      },
      { image: scenes.suggestions, text: `${AUTOMATION}.followUp.text` },
      {
        image: scenes.snooze,
        text: `${AUTOMATION}.snoozeAutoReply.text`,
        cardText: `${AUTOMATION}.snoozeAutoReply.cardText`,
      },
    ],
    next: { area: 'calling', text: `${AUTOMATION}.snoozeAutoReply.button` },
  },
};

/**
 * String keys keep their insertion order, so the order in which `decks` is written decides the
 * order of the sections on the peek preview. The cast is needed because `Object.keys` is typed as
 * returning plain strings.
 */
export const AREAS = Object.keys(decks) as Area[];

/** The name of the click that opens an area's deck. */
export const previewClick = (area: Area): string =>
  eventName(AnalyticsEvents.PREVIEW_APP, AnalyticsEvents.PREVIEW_TYPE_MAP[area]);
