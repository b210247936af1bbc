/*
 * Holds the English wording for contacts: the list, a contact's record and activity, import,
 * notes, tags and business cards. Nearly all of it is fixed text with slots in double braces, to
 * be filled in when a text is shown. The warnings about the sample contact differ: their name
 * comes from the app's settings and is built into the text once, when this module is first loaded.
 * The settings must therefore be complete by then, and a later change to them doesn't reach these
 * texts.
 */
import { settings } from '../../config/settings';

/**
 * Both parts of the name are needed as soon as the module loads: without a sample contact or its
 * family name, the next statement throws and the import fails.
 */
const { sampleContact } = settings;
/**
 * Drops the marker from the family name, because the sentences below already say that this is a
 * sample contact. "Ana" and "Diaz (Sample)" give "Ana Diaz". Only the first exact match goes,
 * including the space before the bracket and the capital S; a family name without the marker stays
 * as it is.
 */
const sampleContactName = `${sampleContact.givenName} ${sampleContact.familyName.replace(' (Sample)', '')}`;

/**
 * Groups with the keys one and other hold forms of the same text for different counts, and in the
 * money group they stand beside ordinary labels. The slot is usually count, but contactCount under
 * phoneContacts. In additionalActivities the form for several adds an "s" itself, so the type must
 * be given in the singular: 3 and "call" read "+3 more calls". The action slot in notesScreen
 * needs a participle such as "saved", which fits both "couldn't be saved" and "has been saved".
 * The taskWindows keys aren't written in order of time, so pick them by name, not by position.
 */
export const contactsTexts = {
  activityFeed: {
    activityTypes: { type: '{{type}}' },
    additionalActivities: { one: '+{{count}} more {{type}}', other: '+{{count}} more {{type}}s', zero: '' },
    appointments: {
      future: { one: '+{{count}} future appointment', other: '+{{count}} future appointments', zero: '' },
      past: { one: '+{{count}} past appointment', other: '+{{count}} past appointments', zero: '' },
    },
    messages: { one: '+{{count}} unread message', other: '+{{count}} unread messages', zero: '' },
    money: {
      invoiceDetails: 'Invoice details',
      money: 'Money',
      one: '+{{count}} more quote or invoice',
      other: '+{{count}} more quotes or invoices',
      quoteDetails: 'Quote details',
      zero: '',
    },
    time: {
      future: { one: 'in 1 min', other: 'in {{count}} min', zero: 'Now' },
      past: { one: '1 min ago', other: '{{count}} min ago', zero: 'Now' },
      todayAt: 'Today at {{time}}',
      tomorrowAt: 'Tomorrow at {{time}}',
      yesterdayAt: 'Yesterday at {{time}}',
    },
  },
  addContactDone: { contactAddedAs: '{{contactName}} was added as a new ', nextStep: 'Take the next step' },
  addContactsFTU: {
    manualDescription: 'Simply enter their details like name, phone, email, title, etc.',
    manualTitle: 'Add a contact manually',
    tryItOut: 'Try it out',
  },
  tooManyPhones: 'A contact can have {{most}} phone numbers. Please remove one.',
  cancelAddContactAlert: {
    leaveAndDiscard: 'Leave and discard?',
    leaveAndDiscardMessage: 'All of the changes you made will be lost.',
    leaveAndDiscardButton: 'Leave and discard',
    goBackButton: 'Go back',
  },
  businessCardScreen: {
    myBusinessCard: 'My business card',
    shareBusinessCard: 'Share business card',
    shareOption: {
      email: 'Send via Orva email',
      text: 'Send via Orva text message',
      other: 'Share via other apps',
    },
  },
  contactRecord: {
    added: "What's next for {{name}}?",
    addedLead: '{{name}} added as a Lead',
    contactAdded: 'Contact added {{date}} ',
    emptyActions: {
      bottomSheetTitle: 'Remind me',
      createTask: 'Remind me later',
      createTaskAlt: 'Follow up later',
      dismiss: 'Dismiss',
      sendEmail: 'Send an email',
      sendSms: 'Send a text',
      taskWindows: {
        fifth: 'Next Monday',
        first: 'In 30 minutes',
        fourth: 'Tomorrow morning',
        second: 'In 1 hour',
        third: 'In 2 hours',
      },
    },
    followUp: 'Follow up',
    nextStep: 'Take the next step now',
    noActivity: 'No activity... yet',
    notNow: 'Not now',
    seeDetailsV2: 'Here, you can see all of your\ndetails about {{name}}.',
    upNext: 'Up next',
  },
  contactTypes: { client: 'Client', lead: 'Lead', other: 'Other' },
  contactsList: {
    added: 'Added!',
    contactAdded: 'Added',
    addToOrva: 'Add to Orva',
    dateAdded: 'Recent',
    emptyStateHeader: 'Add your new leads and important clients',
    emptyStateText: 'Then you can track activity,\nadd notes, and more.',
    importContacts: 'Hint: Add your phone contacts 😀',
    moreOptions: { filterTitle: 'Filter by', sortTitle: 'Sort by' },
    noOrva: "You don't have any contacts\nthat match your search.",
    recent: 'Recent',
    search: 'Search contacts',
    searchNoContacts: 'You can search your Orva\ncontacts... once you add them.',
  },
  editTagScreen: { name: 'Tag name', description: 'Tag description', delete: 'Delete tag' },
  importContacts: {
    addContactToDevice: 'Add a contact to your device to begin using the app.',
    ftuDescription: 'Select the contacts you want to add to Orva from your phone contact list.',
    ftuTitle: 'Add your contacts\n the easy way',
    import: 'Import',
    importContacts: 'Import contacts',
    noDeviceContacts: 'Looks like you don’t have any contacts on your device.',
    snackbarSuccess: {
      one: 'Successfully imported contact!',
      other: 'Successfully imported {{count}} contacts!',
    },
  },
  manageTags: { header: 'Manage tags', link: 'Manage' },
  noteTypes: { appointment: 'Appointment note', call: 'Call note' },
  notesScreen: {
    createdBy: 'Created by',
    modifiedBy: 'Modified by',
    noteCreated: 'Date',
    noteCreatedBy: 'Created by {{name}}',
    noteModified: 'Date modified',
    noteModifiedBy: 'Modified by {{name}}',
    snackbarFail: "This note couldn't be {{action}}. Please try again.",
    snackbarSuccess: 'Your note has been {{action}}.',
  },
  phoneContacts: {
    title: 'Phone contacts',
    countWithOrvaResults: {
      one: '...and {{contactCount}} additional phone contact',
      other: '...and {{contactCount}} additional phone contacts',
    },
    countNoOrvaResults: {
      one: 'See {{contactCount}} matching phone contact',
      other: 'See {{contactCount}} matching phone contacts',
    },
  },
  sampleContactAlert: {
    call: `${sampleContactName} is a sample contact only. Select "Call Support team" if you'd like to see how the calling feature works. It will direct you to call the Orva Support team.`,
    callButton: 'Call Support team',
    text: `${sampleContactName} is a sample contact only. Select "Text Orva Mobile team" if you'd like to see how the messaging feature works. It will direct you to text the Orva Mobile team.`,
    textButton: 'Text Orva Mobile team',
  },
  snap: {
    contactAdded: 'Contact added!',
    couldNotAddContact: 'Error adding contact',
    couldNotCreateContact: 'Contact could not be created. Please try again.',
    creatingContact: 'Creating contact...',
    emptyStateHeader: 'Oh, snap!',
    emptyStateText: "Our supercomputer couldn't\n detect any text in your photo.\n Please try it again.",
    ftuButtonText: 'Try it out',
    ftuDescription:
      'Import contact information like name, title, email, and phone number by taking a picture.',
    ftuTitle: 'Add a contact from a business card',
    retakePhoto: 'Retake photo',
    scanning: 'Scanning business card...',
  },
  tagsFTU: {
    example: "Here's an example:",
    description:
      'Use tags to easily group similar contacts. Tags help you make lists, search contacts, and simplify marketing.',
    feature: {
      leads: '1) You attend an event called "Expo 2020" and meet 6 new leads.',
      scan: '2) You scan the 6 new business cards you collected into Orva and apply the tag "Expo 2020."',
      search: '3) You perform a search for "Expo 2020" and easily find your 6 new leads.',
    },
    header: 'Tagging tips',
    learnMore: '+ Learn more about tags',
    problem:
      "A few days later you decide to reach out. You can't remember their names, but you remember where you met them.",
    tagsDefinition: 'Think of tags like a keyword you place on a contact to help identify them.',
    title: 'What are tags and why do I need them?',
  },
  vcard: {
    introduction:
      "Hi, it's {{name}}. Here is my contact information that you can easily save. Feel free to contact me anytime!",
    letsConnect: "Let's connect!",
  },
};
