/*
 * Supplies the English wording that teaches people the product: feature previews, how-to cards
 * with their step-by-step modals, tutorial pages, tips and support entries. It is plain data built
 * once at import, with the support phone number copied in from settings as a value of its own. The
 * how-to material is tied together by shared keys, so a topic such as scanCard names a card
 * action, a card title and a modal body in three sibling groups. Numbered section and body keys
 * carry the reading order, and missing optional keys mean that a piece has no such text.
 */
import { settings } from '../../config/settings';

/**
 * Taken out before the object is built because supportScreen.supportNumber reads it immediately.
 * Unlike a number placed inside a sentence, it is passed on unchanged, so that entry has whatever
 * type and format settings gives it, and an undefined setting stays undefined instead of turning
 * into text. Destructuring also means that settings itself must already be defined when this
 * module is evaluated; a circular import that leaves it unset would make the import fail here.
 */
const { supportPhone } = settings;

/**
 * In supportScreen, learnCards, learnCardsV2 and learnModals share the keys call, scanCard,
 * shareNumber, newTask, text and voicemail, so add or rename a topic in all three; howTo in
 * learnCards is a label, not a topic. Modal sections may lack a title: in call, sections 3 and 4
 * continue "Step 2:" and section 5 opens "Step 3:", so section numbers are not step numbers.
 * Preview buttons form a loop from calling to messaging, contacts, automation and back to calling,
 * so moving a group means rewording its neighbour's button. The key '1to1' starts with a digit and
 * needs quotes and bracket access.
 */
export const learningTexts = {
  explore: {
    preview: {
      automation: {
        title: 'Automation',
        followUp: { text: 'Assisted follow-up' },
        snoozeAutoReply: {
          button: 'Next: Calling',
          text: 'Do not disturb auto-replies',
          cardText: 'DnD auto-replies',
        },
        taskReminders: { text: 'Task reminders' },
        templates: { text: 'Text message and email templates', cardText: 'Text templates' },
      },
      calling: {
        title: 'Calling',
        businessLine: { text: '2nd business line' },
        callActivity: { button: 'Next: Messaging', text: 'Call activity' },
        callId: { text: 'Caller ID' },
        callNotesTasks: { text: 'Post-call notes and tasks', cardText: 'Post call notes' },
        missedCalls: { text: 'Missed call auto-replies', cardText: 'Call auto-replies' },
        voicemailGreetings: { text: 'Custom voicemail greetings', cardText: 'Voicemail greetings' },
        voicemailTranscription: { text: 'Voicemail transcription', cardText: 'VM transcription' },
      },
      contacts: {
        title: 'CRM',
        activity: { text: 'Contact activity' },
        addContacts: { button: 'Next: Automation', text: 'Adding contacts' },
        details: { text: 'Contact details' },
        email: { text: 'Email' },
        notes: { text: 'Notes' },
        tasks: { text: 'Tasks' },
      },
      messaging: {
        title: 'Texting',
        '1to1': { text: '1-to-1 messaging', cardText: '1-1 messaging' },
        autoReply: { text: 'Auto-replies' },
        quickActions: { text: 'Text message quick actions', cardText: 'Quick actions' },
        share: {
          button: 'Next: Contact management',
          text: 'Share your contact info',
          cardText: 'Share contact info',
        },
      },
    },
    screen: {
      bottom: {
        section1: {
          header: 'How does it help?',
          body: 'When someone calls your business line, we let you know it’s a business call before you say hello. That way, you can always answer like a pro.',
        },
        section2: {
          header: 'Why do I need a new number?',
          body: 'Auto-replies, business voicemail, and many other Orva features need a dedicated business number to work. That’s why we offer Orva Business Line.',
        },
        section3: {
          header: 'Do I have to use a Orva Business Line, or can I use an existing business number?',
          body: 'If you already have a business number, you can bring it with you.',
          link: 'Learn more',
          end: 'about phone porting.',
        },
      },
      options: {
        calling: {
          title: 'Calling',
          subtext: '2nd business line, Caller ID, Post call notes/tasks, Missed call auto-reply',
        },
        messaging: {
          title: 'Messaging',
          subtext: '1-to-1 messaging, Auto-replies, Text message quick actions',
        },
        contactManagement: {
          title: 'Contact management',
          subtext: 'Contact activity, Contact details, Notes, Tasks, Email, Add contacts',
        },
        automation: { title: 'Automation', subtext: 'Task reminders, text message and email templates' },
      },
      subtext: 'Made to support small businesses',
      title: "Features you'll love",
      top: {
        header: 'A quick primer on\nOrva Business Line',
        section1: {
          header: 'What is it?',
          body: 'Orva Business Line gives you a dedicated business number on the phone you already have.',
          point1: '• No need for a second phone',
          point2: '• No extra line to pay your carrier for',
        },
        section2: {
          header: 'Bottom line:',
          body: "It's a more affordable way to keep your business and personal life apart.",
        },
      },
    },
  },
  learnMore: {
    closeTutorial: 'Close tutorial',
    conversationSwipe: { body: 'Quickly manage your messages.', header: 'Swipe actions' },
    learnBasicsOverhaul: 'What do you want to learn today?',
    siriVoice: { body: 'Try sending an Orva text with Siri.', header: 'Voice actions' },
    title: 'Take action from any text message',
    textTap: { body: 'See what else you can do with your texts.', header: 'Tap actions' },
  },
  onboardingVideo: {
    dismiss: 'Dismiss',
    gamification: {
      finished: 'You finished all {{number}} tasks, {{name}}!',
      fullSpeed: 'Full speed ahead',
      gettingStarted: 'Getting started is the hardest part.',
      greatStart: "You're off to a great start, {{name}}!",
      greatWork: 'Keep up the great work.',
      learningAndSupport: 'Learning and Support',
      learningAndSupportpath: 'Settings > Learning and Support',
      refresherDetails: 'Need a refresher? Find these tips any time in ',
    },
    header: { contactsList: 'Getting started', watch: 'Watch and learn!' },
  },
  supportScreen: {
    callSupport: 'Call support',
    gettingStarted: 'Getting started',
    learnCards: {
      call: { action: 'Place a practice call' },
      howTo: 'How to:',
      scanCard: { action: 'Scan a business card' },
      shareNumber: { action: 'Share your number' },
      newTask: { action: 'Add a task' },
      text: { action: 'Send a practice text' },
      voicemail: { action: 'Set up your voicemail' },
    },
    learnCardsV2: {
      call: { title: 'Learn how to place your first call' },
      scanCard: { title: 'Scan in your stack of business cards' },
      shareNumber: { title: 'Get ideas for sharing your new number' },
      newTask: { title: 'Create tasks to manage to-dos' },
      text: { title: 'Practice texting from your new number' },
      voicemail: { title: 'Personalize your voicemail greeting' },
    },
    learnModals: {
      call: {
        section1: { body1: 'Tap the add button and choose “Place a call.”', title: 'Step 1:' },
        section2: { body1: 'Choose who you want to call.', title: 'Step 2:' },
        section3: {
          body1: 'Calling a contact?',
          body2: 'Search for their name and tap the number you want to call.',
        },
        section4: { body1: 'Calling someone new?', body2: 'Type in their phone number.' },
        section5: {
          body1:
            'Your phone will call a routing number that connects you with your contact. They won’t see it.',
          title: 'Step 3:',
        },
        section6: {
          body1: 'When you hang up, add a note or a task while it’s still fresh in your mind.',
          title: 'Step 4:',
        },
        subtitle: 'Clients see your business number, even when you call from your own phone.',
        title: 'Make calls with your Orva Business Line',
      },
      newTask: {
        section1: {
          body1: 'Tap and hold the message, then choose “Create task from message.”',
          title: 'From a text message:',
        },
        section2: {
          body1: 'When you hang up, Orva asks how the call went. Add your follow-up task right there.',
          title: 'Right after a call:',
        },
        subtitle: 'Keep every promise you make to a client.',
        title: 'Turn a conversation into a task',
      },
      scanCard: {
        section1: {
          body1: 'Choose “Scan business card” from any of these places:',
          body2: '• The add button',
          body3: '• Your contacts list',
          body4: '• The button at the bottom of this page',
          title: 'Step 1:',
        },
        section2: {
          title: 'Step 2:',
          body1: 'Take a photo of the card.',
          body2: 'Place the card on a flat surface in good light.',
          body3: 'A dark background works best.',
          body4: 'Fit the whole card in the frame and hold still.',
          body5: 'Blurry photo? Just retake it.',
        },
        section3: { body1: 'Check the details, save, and you’re done!' },
        subtitle: 'Turn your stack of cards into contacts, without all the typing.',
        title: 'Add business card contacts to Orva',
      },
      shareNumber: {
        section1: {
          body1: 'Text it to your clients. ',
          body2: 'Tap the contact card icon in any conversation to send your details.',
          title: 'Tip 1:',
        },
        section2: {
          body1: 'Put it everywhere. ',
          body2: 'Add your number to your website, business cards, and email signature.',
          title: 'Tip 2:',
        },
        section3: {
          body1: 'Remember to update your ',
          body2: 'online listings and social media',
          body3: ' so new clients can find you.',
        },
        section4: {
          body1: 'Let people scan it. ',
          body2: 'Open your business card in Orva and show them your QR code.',
          title: 'Tip 3:',
        },
        subtitle: 'The more people who have your number, the more business comes your way.',
        title: 'Share and promote your new number',
      },
      text: {
        section1: {
          body1: 'Add photos, templates, booking links, and more without leaving the conversation.',
          title: 'Your texting tool bar',
        },
        section2: { body1: 'Tap the contact card icon to share your contact information.' },
        section3: {
          body1: 'Tap and hold a message to copy it, star it, or turn it into a task.',
          title: 'Tap and swipe actions',
        },
        section4: { body1: 'Swipe a conversation to quickly manage your messages.' },
        section5: {
          body1: 'Say “Hey Siri, send a message using Orva” to text hands-free.',
          title: 'And Siri actions, too',
        },
        subtitle: 'Save time on every message you send.',
        title: 'Get the most out of texting with Orva',
      },
      voicemail: {
        section1: { body1: 'Open your voicemail greetings and choose one.', title: 'Step 1:' },
        section2: {
          body1: 'Default greeting',
          body2: 'A standard greeting that’s ready to go.',
          body3: 'Custom greeting',
          body4: 'Record your own and say it your way.',
          body5: 'More than one greeting',
          body6: 'Save a few and switch whenever you like.',
        },
        section3: { title: 'Step 2:', body1: 'Tap to record your greeting. A quiet place works best.' },
        section4: { title: 'Step 3:', body1: 'Play the preview, give your greeting a name, and save it.' },
        section5: {
          title: 'Important:',
          body1: 'Let unwanted calls ring through.',
          body2: 'If you decline a call, it goes to your personal voicemail and won’t show up in Orva.',
        },
        subtitle: 'A friendly greeting lets callers know they’ve reached the right place.',
        title: 'Set up your Orva business voicemail',
      },
    },
    learnSupport: {
      callSupportTitle: 'Need help?',
      callSupportSubtitle: 'Contact support',
      incomingCallId: {
        title: 'Incoming Caller ID',
        description: 'Enable caller ID to see who’s calling you.',
      },
      portPhone: {
        title: 'Port/transfer a phone into Orva',
        description: 'Use a phone number you already have for your Orva Business Line.',
      },
      ringtone: {
        title: 'Customize your ringtone',
        description: 'Customize your ringtone to recognize calls to your Orva Business Line.',
      },
      setupOBL: {
        title: 'Setting up your Orva Business Line',
        description: 'Separate business and personal calls with a second phone number.',
      },
      viewSupport: 'View all support articles',
      voicemail: {
        title: 'Voicemail',
        description: 'Manage your Orva voicemail box to keep business messages separate. ',
      },
    },
    supportArticles: 'Check out our support articles',
    supportNumber: supportPhone,
  },
  tutorial: {
    businessLine: {
      header: 'One phone, two numbers',
      blurb: 'Keep your personal number private with a separate line for your business.',
    },
    messages: {
      header: 'Text your clients',
      blurb: 'Answer questions, share details, and follow up from your business number.',
    },
    voicemail: {
      header: 'Sound like a pro',
      blurb: 'Greet callers your way, then listen to or read the messages they leave.',
    },
    callerId: {
      header: 'Know who’s calling',
      blurb: 'See when a call is for your business before you pick up.',
    },
  },
  tipCards: {
    appointments: 'Book and manage appointments',
    contacts: 'Keep your contacts organized',
    leads: 'Add your first lead',
    learn: 'Do more with your texts',
    message: 'Send yourself a text',
    obl: 'Get started with your business line',
    share: 'Share your new number',
    snap: 'Scan a business card',
  },
  whatsNewModal: {
    title: "What's new\nin Orva Mobile",
    cardTitle: 'Sharing your business card',
    cardText:
      'Share your business card or QR code so that customers can quickly access your business card with your phone number.',
    cardButton: 'Check it out',
    suggestionsTitle: 'Suggested next actions',
    suggestionsText:
      "You'll start receiving convenient suggestions based on your most recent communications to help you stay on track.",
  },
};
