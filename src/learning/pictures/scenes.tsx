/*
 * Builds the table of pictures that lessons and the support page pass to ScenePicture. Each entry
 * pairs a corner symbol with a component that draws the phone's content from the shared parts. The
 * entries are made once at load, but their translate calls sit inside the components and so run at
 * render, in the language set by then. Being made once also keeps each Screen the same component
 * between renders; one created anew during rendering would make React remount the drawing. Sample
 * names and numbers are plain literals, and only the surrounding wording is translated.
 */
import type { IconName } from '../../components/iconGlyphMap';
import { translate } from '../../i18n/translate';
import type { Scene } from './Scene.component';
import {
  Action,
  Bubble,
  Code,
  Heading,
  Hero,
  Keypad,
  Line,
  PaperCard,
  Swiped,
  Tools,
  Wave,
} from './sceneParts';

/**
 * The toolbar under a message, shared by textTools, which marks the camera, and shareCard, which
 * marks the contact card. Both marked names must stay in this list, or their scene loses its
 * highlight without an error, and no name may occur twice because Tools uses them as keys. Space
 * is limited too: a tool takes 28 points, 16 of icon and 12 of padding, so four need 112 of the
 * phone's inner 156. Five would still fit with 140, but six would need 168 and run over the edge.
 */
const TEXT_TOOLS: IconName[] = ['camera', 'templates', 'calendar', 'contact_card'];

/**
 * Only stores the component; React calls it when ScenePicture renders it, without props, so
 * anything that varies has to come from a closure, as in addMenu. The icon is the corner symbol
 * and is independent of the icons drawn inside the screen. Parts returned in a fragment become
 * direct children of the phone, which stacks them with a gap and centres them vertically. The
 * inner height is 244: 272 less 20 of padding and 8 of border. The frame does not clip, so taller
 * content would spill over its border; the keypad alone takes 130, four rows of 28 and three gaps
 * of 6.
 */
const scene = (icon: IconName, Screen: Scene['Screen']): Scene => ({ icon, Screen });

/**
 * One menu drawn for two lessons, differing only in the highlighted row. With 'camera', the scan
 * row compares equal and is marked, while the call row compares 'camera' with 'phone' and stays
 * plain. The first and last rows are never marked, so any other icon name gives a menu without a
 * highlight. Each call returns a separate scene whose component remembers its own marked value.
 * This helper and `scene` have to be defined above the table: the table calls them while the
 * module loads, and a const used before its definition throws.
 */
const addMenu = (marked: IconName) =>
  scene('add', () => (
    <>
      <Line icon="add_contact" text={translate('addContact')} />
      <Line icon="camera" isMarked={marked === 'camera'} text={translate('scanBusinessCard')} />
      <Line icon="phone" isMarked={marked === 'phone'} text={translate('globalFab.placeCall')} />
      <Line icon="tasks" text={translate('addTask')} />
    </>
  ));

/** The pictures of lessons, tours and release notes. */
export const scenes = {
  addMenuCall: addMenu('phone'),
  addMenuScan: addMenu('camera'),
  newCall: scene('phone', () => (
    <>
      <Heading text={translate('callScreen.newCall')} />
      <Line icon="search" text={translate('pictures.nameOrNumber')} />
      <Tools icons={['contacts', 'dialer']} marked="contacts" />
    </>
  )),
  contactSearch: scene('search', () => (
    <>
      <Line icon="search" text="Ana" />
      <Line icon="user" isMarked text="Ana Ruiz" />
      <Line icon="user" text="Anan Patel" />
    </>
  )),
  dialer: scene('dialer', () => (
    <>
      <Heading text="(503) 555-0123" />
      <Keypad />
      <Action text={translate('call')} />
    </>
  )),
  routedCall: scene('phone_outgoing', () => (
    <>
      <Hero icon="phone_filled" text={translate('pictures.connecting')} />
      <Line icon="hash" isMarked text={translate('pictures.seesNumber')} />
    </>
  )),
  afterCall: scene('note', () => (
    <>
      <Heading text={translate('pictures.howWasCall')} />
      <Line icon="note" text={translate('pictures.wantsQuote')} />
      <Line icon="tasks" isMarked text={translate('pictures.callBackFriday')} />
      <Action text={translate('save')} />
    </>
  )),
  secondLine: scene('hash', () => (
    <>
      <Heading text={translate('tutorial.businessLine.header')} />
      <Line icon="user" text={translate('login.profileTypes.personal')} />
      <Line icon="company" isMarked text={translate('pictures.business')} />
    </>
  )),
  callerId: scene('phone_incoming', () => (
    <>
      <Heading text={translate('pictures.businessCall')} />
      <Hero icon="user_filled" text="Ana Ruiz" />
      <Action text={translate('pictures.answer')} />
    </>
  )),
  missedCall: scene('phone_missed', () => (
    <>
      <Line icon="phone_missed" text={translate('callListScreen.missedCall')} />
      <Bubble isOwn text={translate('pictures.missedYou')} />
    </>
  )),
  greetings: scene('voicemail', () => (
    <>
      <Heading text={translate('voicemailGreetingLabel')} />
      <Line icon="circle" text={translate('pictures.standard')} />
      <Line
        icon="circle_checkmark"
        isMarked
        text={translate('moreScreen.scheduledSnooze.options.weekdays')}
      />
      <Line icon="circle" text={translate('pictures.holidays')} />
    </>
  )),
  recording: scene('mic_outline', () => (
    <>
      <Hero icon="mic_filled" text="0:08" />
      <Wave />
      <Action text={translate('settingsBusinessLine.controls.stop')} />
    </>
  )),
  transcription: scene('voicemail', () => (
    <>
      <Heading text={translate('callListScreen.voicemail')} />
      <Wave />
      <Bubble text={translate('pictures.comeFriday')} />
    </>
  )),
  callActivity: scene('calls', () => (
    <>
      <Heading text={translate('calls')} />
      <Line icon="phone_incoming" text="Ana Ruiz" />
      <Line icon="phone_outgoing" text="Ben Moss" />
      <Line icon="phone_missed" isMarked text="Chris Lee" />
    </>
  )),
  conversation: scene('messages_bubble', () => (
    <>
      <Bubble text={translate('pictures.freeFriday')} />
      <Bubble isOwn text={translate('pictures.howAboutTen')} />
      <Bubble text={translate('pictures.perfect')} />
    </>
  )),
  autoReply: scene('zap_outline', () => (
    <>
      <Bubble text={translate('pictures.openToday')} />
      <Bubble isOwn text={translate('pictures.thanksForText')} />
      <Line icon="zap_outline" isMarked text={translate('autoReply.name')} />
    </>
  )),
  textTools: scene('templates', () => (
    <>
      <Bubble text={translate('pictures.sendPhoto')} />
      <Line icon="send" text={translate('pictures.hereItComes')} />
      <Tools icons={TEXT_TOOLS} marked="camera" />
    </>
  )),
  shareCard: scene('contact_card', () => (
    <>
      <Bubble isOwn text={translate('pictures.myDetails')} />
      <Line icon="contact_card" isMarked text={translate('pictures.myCard')} />
      <Tools icons={TEXT_TOOLS} marked="contact_card" />
    </>
  )),
  messageMenu: scene('tasks', () => (
    <>
      <Bubble text={translate('pictures.pleaseSendQuote')} />
      <Line icon="copy" text={translate('pictures.copy')} />
      <Line icon="star_outline" text={translate('pictures.star')} />
      <Line icon="tasks" isMarked text={translate('callDetailsScreen.createTask')} />
    </>
  )),
  swipe: scene('arrow_left', () => (
    <>
      <Line icon="user" text="Ben Moss" />
      <Swiped text="Ana Ruiz" />
      <Line icon="user" text="Chris Lee" />
    </>
  )),
  voice: scene('mic_outline', () => (
    <>
      <Bubble text={translate('pictures.voiceCommand')} />
      <Wave />
    </>
  )),
  suggestions: scene('lightbulb', () => (
    <>
      <Bubble text={translate('pictures.meetNextWeek')} />
      <Line icon="calendar" isMarked text={translate('bookAppointment')} />
      <Line icon="tasks" text={translate('addTask')} />
    </>
  )),
  scanning: scene('camera', () => (
    <>
      <PaperCard />
      <Hero icon="camera" text={translate('pictures.holdStill')} />
    </>
  )),
  scanned: scene('add_contact', () => (
    <>
      <Line icon="user" text="Ana Ruiz" />
      <Line icon="company" text="Ruiz Gardens" />
      <Line icon="phone" text="(503) 555-0123" />
      <Action text={translate('save')} />
    </>
  )),
  printed: scene('printer', () => (
    <>
      <PaperCard />
      <Line icon="desktop" text={translate('website')} />
      <Line icon="email" text={translate('messagingConfirmation.emailSignature')} />
    </>
  )),
  listing: scene('location', () => (
    <>
      <Hero icon="company" text="Ruiz Gardens" />
      <Line icon="location" text="Portland, OR" />
      <Line icon="phone" isMarked text="(503) 555-0123" />
    </>
  )),
  qrCode: scene('contact_card', () => (
    <>
      <Heading text="Ana Ruiz" />
      <Code />
      <Action text={translate('banners.share')} />
    </>
  )),
  activity: scene('activity', () => (
    <>
      <Hero icon="user_filled" text="Ana Ruiz" />
      <Line icon="messages_bubble" text={translate('pictures.textedToday')} />
      <Line icon="phone" text={translate('pictures.calledMonday')} />
    </>
  )),
  details: scene('details', () => (
    <>
      <Hero icon="user_filled" text="Ana Ruiz" />
      <Line icon="phone" text="(503) 555-0123" />
      <Line icon="location" text="12 Elm Street" />
    </>
  )),
  notes: scene('note', () => (
    <>
      <Heading text={translate('notes')} />
      <Line icon="note" isMarked text={translate('pictures.prefersMornings')} />
      <Line icon="note" text={translate('pictures.gateOnLeft')} />
    </>
  )),
  tasks: scene('tasks', () => (
    <>
      <Heading text={translate('today')} />
      <Line icon="circle_checkmark" isMarked text={translate('pictures.sendQuote')} />
      <Line icon="circle" text={translate('pictures.orderSupplies')} />
      <Line icon="circle" text={translate('pictures.callBen')} />
    </>
  )),
  email: scene('email', () => (
    <>
      <Line icon="user" text={translate('pictures.toAna')} />
      <Bubble text={translate('pictures.quoteAttached')} />
      <Action text={translate('send')} />
    </>
  )),
  reminder: scene('bell', () => (
    <>
      <Hero icon="bell" text={translate('reminderTimes.reminder')} />
      <Line icon="tasks" isMarked text={translate('pictures.callBenAtThree')} />
    </>
  )),
  templates: scene('templates', () => (
    <>
      <Heading text={translate('pictures.templates')} />
      <Line icon="templates" isMarked text={translate('pictures.onMyWay')} />
      <Line icon="templates" text={translate('pictures.thankYou')} />
      <Line icon="templates" text={translate('pictures.askForReview')} />
    </>
  )),
  snooze: scene('moon', () => (
    <>
      <Hero icon="moon" text={translate('snooze.doNotDisturb')} />
      <Bubble isOwn text={translate('pictures.withClient')} />
    </>
  )),
  support: scene('life-buoy', () => (
    <>
      <Bubble isOwn text={translate('pictures.question')} />
      <Bubble text={translate('pictures.happyToHelp')} />
    </>
  )),
};
