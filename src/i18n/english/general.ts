/*
 * Holds general interface wording as one nested object of English strings, grouped by the part of
 * the app that shows them. Two kinds of insertion meet here. The support phone number is read from
 * settings and built into one banner message while the module loads, whereas names in double
 * braces, such as {{givenName}}, stay in the strings as plain text for the code that displays them
 * to replace. Nothing here looks up, formats or joins text, so key names, placeholder names and
 * the order of array pieces are what callers depend on.
 */
import { settings } from '../../config/settings';

/**
 * Must stand above the object, because the template literal in banners.serviceError reads this
 * constant the moment the object is built; with the order reversed, the import would throw a
 * ReferenceError. The number is copied once per module load, so a later change to
 * settings.supportPhone does not reach the finished message. If the property were undefined, the
 * banner would literally read "call support at undefined."
 */
const { supportPhone } = settings;

/**
 * Renaming a placeholder means changing the code that fills it: pager.page with index 2 and count
 * 5 should give "Page 2 of 5". In chips.remainder the zero and one forms are fixed text and other
 * carries {{count}}, so 3 belongs in other and gives "3 others". Sentence pieces keep their own
 * spaces: joining banners.businessInformation.description with no separator gives "Due to FCC
 * regulations, ...", so trimming or reordering entries breaks the sentence. By contrast,
 * loadingScreen.provisioning holds separate messages, the second needing {{email}}. Day and month
 * keys equal their English values, but a translation should change the values alone.
 */
export const generalTexts = {
  address: { addressLookup: 'Address lookup', startTyping: 'Start typing an address' },
  androidFeedback: {
    maybeLater: 'Maybe later',
    title: 'Rate our app',
    text1: 'Help other small businesses discover our app by ',
    text2: 'writing a five star review ',
    text3: 'in the Play Store.',
  },
  banners: {
    addContact: 'Add contact',
    addContactTitle: 'Want to save this number?',
    addEmail: 'Add an email',
    addNumber: 'Add a number',
    askAQuestion: 'Ask us a question',
    blockedNumberTitle: 'You have blocked {{blockedNumber}} from calling or texting you.',
    contactUs: 'Contact us',
    dismiss: 'Dismiss',
    mostRecentError: { rateLimit: 'You’ve hit your daily allotment of free messages.' },
    noEmail: "You haven't provided an email address for {{givenName}}. Add one now to send email.",
    noNumber: "You haven't provided a contact number for {{givenName}}. Add one now to call or text.",
    offline: 'You appear to be offline. We will keep\ntrying to connect.',
    serviceError: `It seems we are having issue with the messaging network. Tap Try again to refresh your conversations. If the issue persists, please call support at ${supportPhone}.`,
    share: 'Share',
    shareContact: 'New contact? Send them your info.',
    suspendedAccount: 'Your Orva line has been suspended.',
    supportConversation: 'Hi, I’m just a sample contact, texting is not available in this thread.',
    tryAgain: 'Try again',
    unblock: 'Unblock',
    unverifiedLink: 'Verify number',
    unverifiedTopic: 'Please verify your personal device number to make calls and send texts.',
    businessInformation: {
      description: [
        'Due to ',
        'FCC',
        ' regulations, OBL users must now complete a Know Your Business application.',
      ],
      viewForm: 'Click here to view the form',
    },
  },
  beacons: {
    contactRecord: {
      activityFeed:
        "This is your activity feed. The more you interact with a contact, the more context you'll see.",
      avatar:
        'Tap the avatar to view and edit details like phone numbers, addresses, birthday, job title, etc. You can also add custom fields specific to your business.',
      more: 'Add notes and tasks from here. This is a great way to keep your work and insights organized.',
    },
    conversation: { vcf: 'Effortlessly share your contact information when you tap the contact card icon.' },
  },
  bottomSheet: { dismiss: 'Dismiss' },
  chips: { remainder: { zero: 'No others', one: '1 other', other: '{{count}} others' } },
  completed: { hide: 'Hide completed', show: 'Show completed' },
  confirmationDialog: {
    descriptions: {
      cancelTrustedNumberSetup:
        'Are you sure you want to cancel setting up your device number? You will not be able to make outbound calls.',
    },
    titles: { cancelTrustedNumberSetup: 'Cancel device number setup?' },
    options: { no: 'No', yes: 'Yes' },
  },
  days: {
    Monday: 'Monday',
    Tuesday: 'Tuesday',
    Wednesday: 'Wednesday',
    Thursday: 'Thursday',
    Friday: 'Friday',
    Saturday: 'Saturday',
    Sunday: 'Sunday',
  },
  errors: {
    areaCode: {
      availableNearby: 'Available nearby area codes',
      description:
        'All the numbers in the {{areaCode}} area code are taken. Please select a different area code.',
      unavailable: 'Sorry, no numbers left in this area code. Try again.',
    },
    checkConnection: 'Please check your network connection',
    clearFilters: 'No results found...\nRemove any filters or adjust your search.',
    formInvalid: 'There was an issue with some of your fields.',
    generic: "Oh no! That didn't go as planned.\n Let's try again.",
    itemDeleted: {
      contact:
        "Hmm, it looks like this contact was deleted. You're no longer able to access or take action on this item.",
    },
    loadCampaignsError: "Looks like we couldn't add your campaigns.\n\nGo back and try again.",
    loadContactError: "Looks like we couldn't load any contacts. {{error}}",
    media: {
      duration: 'This attachment exceeds the maximum allowable duration (60 sec)',
      fileSize: 'This attachment exceeds the maximum allowable size (50MB)',
      title: 'Unable to Send',
    },
    noEmail: 'No email address',
    noPermissions: 'No Permission',
    noPhone: 'No number',
    noResults: 'No results found...\nTry adjusting your search term',
    restart: 'Try restarting the app.',
    trustedNumber: {
      alreadyRegistered: 'This number is already registered',
      sameAsPhoneNumber: 'Do not enter your Orva Business Line phone number here.',
      sameAsOBL: 'Do not enter your Orva Business Line phone number here.',
    },
  },
  globalFab: {
    placeCall: 'Place a call',
    startChat: 'Send a text',
    bookAppointment: 'Book an appointment',
    createTask: 'Add a task',
    import: 'Import from device',
  },
  homeScreen: { addTo: 'Add to' },
  imageViewer: { subtitle: '({{index}} of {{count}})', title: 'Photo' },
  linkUtil: { errorDescription: 'Please try again', errorTitle: 'Unable to open URL' },
  loadingScreen: {
    provisioning: [
      'Creating your account...',
      'Account created for {{email}}...',
      'Next up, set up a new business phone number...',
    ],
  },
  localDatabase: {
    unsent: {
      header: 'Changes not sent yet',
      text: 'Changes that were made in the other account have not reached Orva yet. Opening this one removes them from your phone. To keep them, sign in to the other account first.',
      keep: 'Keep them',
      replace: 'Remove them',
    },
    failed: {
      header: 'Can’t open records',
      text: 'The copy on this device can’t be read. Try again, or start with a new copy: everything is fetched from Orva again.',
      replace: 'Start with a new copy',
      warning: 'Changes that were made on this device and have not reached Orva yet will be lost.',
    },
    waiting: {
      header: 'Open in another tab',
      text: 'Orva works in one tab at a time. Close the other one to go on here.',
    },
  },
  mediaSelection: {
    chooseFromLibrary: 'Choose from image library',
    takePhoto: 'Take a photo',
    title: 'Select image',
  },
  months: {
    January: 'January',
    February: 'February',
    March: 'March',
    April: 'April',
    May: 'May',
    June: 'June',
    July: 'July',
    August: 'August',
    September: 'September',
    October: 'October',
    November: 'November',
    December: 'December',
  },
  quickActions: { message: 'Send message' },
  siri: {
    ftu: {
      enable: 'Enable Siri for Orva',
      subtitles: ['"Hey Siri, send a message ', 'using', ' Orva"'],
      title: 'Send messages\nwith your voice',
    },
    heySiri: 'Hey Siri',
    screen: {
      description: 'Use Siri to quickly send a message hands-free to your Orva contacts.',
      tryItOut: 'Try it out, say...',
    },
  },
  pager: { page: 'Page {{index}} of {{count}}' },
  support: { name: 'Orva Mobile Team' },
  tabBar: {
    pipeline: 'Pipeline',
    appointments: 'Appointments',
    communications: 'Comms',
    contacts: 'Contacts',
    dialer: 'Dialer',
    settings: 'Settings',
    tasks: 'Tasks',
    newNavMore: 'More',
    gettingStarted: 'Getting started',
  },
  tipContent: { testMessage: 'Hey {{username}}, this is a test message. Go ahead and send it.' },
  tooltip: { buttonText: 'Ok, got it' },
};
