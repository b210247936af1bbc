import type { ReactNode } from 'react';
import type { IconName } from '../../components/iconGlyphMap';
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

const TEXT_TOOLS: IconName[] = ['camera', 'templates', 'calendar', 'contact_card'];

const scene = (icon: IconName, screen: ReactNode): Scene => ({ icon, screen });

const addMenu = (marked: IconName) =>
  scene(
    'add',
    <>
      <Line icon="add_contact" text="Add a contact" />
      <Line icon="camera" isMarked={marked === 'camera'} text="Scan business card" />
      <Line icon="phone" isMarked={marked === 'phone'} text="Place a call" />
      <Line icon="tasks" text="Add a task" />
    </>,
  );

/** The pictures of lessons, tours and release notes. */
export const scenes = {
  addMenuCall: addMenu('phone'),
  addMenuScan: addMenu('camera'),
  newCall: scene(
    'phone',
    <>
      <Heading text="New call" />
      <Line icon="search" text="Name or number" />
      <Tools icons={['contacts', 'dialer']} marked="contacts" />
    </>,
  ),
  contactSearch: scene(
    'search',
    <>
      <Line icon="search" text="Ana" />
      <Line icon="user" isMarked text="Ana Ruiz" />
      <Line icon="user" text="Anan Patel" />
    </>,
  ),
  dialer: scene(
    'dialer',
    <>
      <Heading text="(503) 555-0123" />
      <Keypad />
      <Action text="Call" />
    </>,
  ),
  routedCall: scene(
    'phone_outgoing',
    <>
      <Hero icon="phone_filled" text="Connecting to Ana" />
      <Line icon="hash" isMarked text="She sees your business number" />
    </>,
  ),
  afterCall: scene(
    'note',
    <>
      <Heading text="How did the call go?" />
      <Line icon="note" text="Wants a quote" />
      <Line icon="tasks" isMarked text="Call back Friday" />
      <Action text="Save" />
    </>,
  ),
  secondLine: scene(
    'hash',
    <>
      <Heading text="One phone, two numbers" />
      <Line icon="user" text="Personal" />
      <Line icon="company" isMarked text="Business" />
    </>,
  ),
  callerId: scene(
    'phone_incoming',
    <>
      <Heading text="Business call" />
      <Hero icon="user_filled" text="Ana Ruiz" />
      <Action text="Answer" />
    </>,
  ),
  missedCall: scene(
    'phone_missed',
    <>
      <Line icon="phone_missed" text="Missed call" />
      <Bubble isOwn text="Sorry I missed you. I'll call back soon." />
    </>,
  ),
  greetings: scene(
    'voicemail',
    <>
      <Heading text="Voicemail greeting" />
      <Line icon="circle" text="Default" />
      <Line icon="circle_checkmark" isMarked text="Weekdays" />
      <Line icon="circle" text="Holidays" />
    </>,
  ),
  recording: scene(
    'mic_outline',
    <>
      <Hero icon="mic_filled" text="0:08" />
      <Wave />
      <Action text="Stop" />
    </>,
  ),
  transcription: scene(
    'voicemail',
    <>
      <Heading text="Voicemail" />
      <Wave />
      <Bubble text="Hi, it's Ana. Could you come on Friday?" />
    </>,
  ),
  callActivity: scene(
    'calls',
    <>
      <Heading text="Calls" />
      <Line icon="phone_incoming" text="Ana Ruiz" />
      <Line icon="phone_outgoing" text="Ben Moss" />
      <Line icon="phone_missed" isMarked text="Chris Lee" />
    </>,
  ),
  conversation: scene(
    'messages_bubble',
    <>
      <Bubble text="Are you free on Friday?" />
      <Bubble isOwn text="Yes, how about 10?" />
      <Bubble text="Perfect!" />
    </>,
  ),
  autoReply: scene(
    'zap_outline',
    <>
      <Bubble text="Are you open today?" />
      <Bubble isOwn text="Thanks for your text! I'll reply soon." />
      <Line icon="zap_outline" isMarked text="Auto-reply" />
    </>,
  ),
  textTools: scene(
    'templates',
    <>
      <Bubble text="Can you send a photo?" />
      <Line icon="send" text="Here it comes" />
      <Tools icons={TEXT_TOOLS} marked="camera" />
    </>,
  ),
  shareCard: scene(
    'contact_card',
    <>
      <Bubble isOwn text="Here are my details." />
      <Line icon="contact_card" isMarked text="My contact card" />
      <Tools icons={TEXT_TOOLS} marked="contact_card" />
    </>,
  ),
  messageMenu: scene(
    'tasks',
    <>
      <Bubble text="Please send the quote." />
      <Line icon="copy" text="Copy" />
      <Line icon="star_outline" text="Star" />
      <Line icon="tasks" isMarked text="Create task" />
    </>,
  ),
  swipe: scene(
    'arrow_left',
    <>
      <Line icon="user" text="Ben Moss" />
      <Swiped text="Ana Ruiz" />
      <Line icon="user" text="Chris Lee" />
    </>,
  ),
  voice: scene(
    'mic_outline',
    <>
      <Bubble text="Send a message using Orva" />
      <Wave />
    </>,
  ),
  suggestions: scene(
    'lightbulb',
    <>
      <Bubble text="Can we meet next week?" />
      <Line icon="calendar" isMarked text="Book appointment" />
      <Line icon="tasks" text="Add a task" />
    </>,
  ),
  scanning: scene(
    'camera',
    <>
      <PaperCard />
      <Hero icon="camera" text="Hold still" />
    </>,
  ),
  scanned: scene(
    'add_contact',
    <>
      <Line icon="user" text="Ana Ruiz" />
      <Line icon="company" text="Ruiz Gardens" />
      <Line icon="phone" text="(503) 555-0123" />
      <Action text="Save" />
    </>,
  ),
  printed: scene(
    'printer',
    <>
      <PaperCard />
      <Line icon="desktop" text="Website" />
      <Line icon="email" text="Email signature" />
    </>,
  ),
  listing: scene(
    'location',
    <>
      <Hero icon="company" text="Ruiz Gardens" />
      <Line icon="location" text="Portland, OR" />
      <Line icon="phone" isMarked text="(503) 555-0123" />
    </>,
  ),
  qrCode: scene(
    'contact_card',
    <>
      <Heading text="Ana Ruiz" />
      <Code />
      <Action text="Share" />
    </>,
  ),
  activity: scene(
    'activity',
    <>
      <Hero icon="user_filled" text="Ana Ruiz" />
      <Line icon="messages_bubble" text="Texted today" />
      <Line icon="phone" text="Called Monday" />
    </>,
  ),
  details: scene(
    'details',
    <>
      <Hero icon="user_filled" text="Ana Ruiz" />
      <Line icon="phone" text="(503) 555-0123" />
      <Line icon="location" text="12 Elm Street" />
    </>,
  ),
  notes: scene(
    'note',
    <>
      <Heading text="Notes" />
      <Line icon="note" isMarked text="Prefers mornings" />
      <Line icon="note" text="Gate is on the left" />
    </>,
  ),
  tasks: scene(
    'tasks',
    <>
      <Heading text="Today" />
      <Line icon="circle_checkmark" isMarked text="Send the quote" />
      <Line icon="circle" text="Order supplies" />
      <Line icon="circle" text="Call Ben" />
    </>,
  ),
  email: scene(
    'email',
    <>
      <Line icon="user" text="To: Ana Ruiz" />
      <Bubble text="Hi Ana, your quote is attached." />
      <Action text="Send" />
    </>,
  ),
  reminder: scene(
    'bell',
    <>
      <Hero icon="bell" text="Reminder" />
      <Line icon="tasks" isMarked text="Call Ben at 3:00" />
    </>,
  ),
  templates: scene(
    'templates',
    <>
      <Heading text="Templates" />
      <Line icon="templates" isMarked text="On my way" />
      <Line icon="templates" text="Thank you" />
      <Line icon="templates" text="Ask for a review" />
    </>,
  ),
  snooze: scene(
    'moon',
    <>
      <Hero icon="moon" text="Do not disturb" />
      <Bubble isOwn text="I'm with a client and will reply soon." />
    </>,
  ),
  support: scene(
    'life-buoy',
    <>
      <Bubble isOwn text="I have a question." />
      <Bubble text="Happy to help!" />
    </>,
  ),
};
