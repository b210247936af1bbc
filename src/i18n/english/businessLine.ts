/**
 * Holds the English wording for the business line: numbers, forwarding, auto-replies, snooze and
 * verification, grouped by screen or feature. Names in double braces are slots, so "Only
 * {{quantity}} left in this area code!" reads "Only 3 left in this area code!" for 3; renaming a
 * slot breaks its link to the value passed in. Some sentences are split, as in explanation1 to
 * explanation3 or description a to c, and the spaces at the edges of the pieces keep the words
 * apart when joined. Limits named in the texts, such as 5 devices, are wording only and must be
 * kept in step with the real ones.
 */
export const businessLineTexts = {
  autoRepliesScreen: {
    availabilitySchedule: 'If I miss a call outside of my Availability Schedule hours',
    blurb: 'One auto-reply will be sent per contact each day.',
    description: 'Send this text auto-reply message',
    doNotDisturb: 'If I miss a call during Do not disturb',
    missedCallShort: 'If I miss a call',
    title: 'Auto-replies',
  },
  autoReply: {
    defaultBody: {
      fromCall:
        "Hi, thanks for reaching out. I’m not able to answer right now, but I'll get back to you as soon as possible. Thanks.",
      fromSms:
        "Hi, thanks for reaching out. I'm not available right now, but I'll get back to you as soon as possible. Thanks.",
      snooze:
        "Hi there. Sorry I missed you. I'm momentarily away from my phone but will get back to you soon.",
      nightlySnooze:
        "Sorry, you've reached me outside of business hours. Let me know how I can help, and I'll get back to you tomorrow morning.",
    },
    edit: 'Edit message',
    include: 'Include an auto-reply',
    name: 'Auto-reply',
    notifications: { error: 'Unable to update auto-reply settings.' },
    sendTextMessage: 'Send text message auto-replies',
    title: 'Auto-replies',
  },
  autoReplyMessageEditScreen: { placeholder: 'Add your message here', title: 'Customize reply' },
  callForwardingScreen: {
    editHeaderTitle: 'Inbound number',
    labels: {
      cancel: 'Cancel',
      delete: 'Delete call forwarding number',
      message: 'Are you sure you want to delete this phone number from your call forwarding list?',
      name: 'Outbound device name',
      phone: 'Phone number',
      yes: 'Yes, delete',
    },
    inputNote: {
      title: 'Please note:',
      body: 'Any additional users you authorize to make calls with your Orva Business Line will have access to anything in your Communication tab.',
    },
    proposedName: 'My Phone {{number}}',
    required: "This is where we'll send your verification code.",
    title: 'Add numbers',
  },
  changeNumberScreen: {
    areYouSure: 'Are you sure?',
    blurb: 'You may only change your Orva\nBusiness Line number one time.',
    buttonConfirm: "I understand, I'm ready to change my number",
    confirmChange: 'Type CHANGE to confirm you understand',
    description:
      'Once you make the change, you’ll no longer be able to make or receive calls or texts with the previous number, and all messages and call logs will be removed to protect your security.',
    fraudulentNumbers: 'We do this to prevent fraudulent numbers from being created.',
  },
  messagingAndPhoneScreen: {
    blockedNumbers: 'Blocked numbers',
    callerId: 'Inbound caller ID',
    callerIdOutbound: 'Outbound caller ID',
    changeNumber: 'Change number',
    customGreeting: 'Custom greeting',
    inout: 'Outbound number',
    orvaBusinessLine: 'Orva Business Line',
    oblDescription: 'Manage all of the numbers that make your Orva Business Line work.',
    numberSettingsDescription: 'Orva Business Line, Call routing',
    phoneNumberSettings: 'Phone number settings',
    snoozeDescription:
      'Snooze turns off your Orva calls and texts for a while. You can also send automatic text replies.',
    snoozeTip:
      "When you snooze in Orva, you don't need your device's Do Not Disturb. Family and friends can still reach you.",
    title: 'Phone',
    voicemailGreeting: 'Voicemail greetings',
  },
  messagingConfirmation: {
    description: 'Be sure to add your number to places like:',
    heading: 'Setup complete',
    title: 'Your business line is ready to use!',
    titleIphone8: 'Your business line is ready!',
    socialMedia: 'Social media',
    website: 'Website',
    businessCards: 'Business cards',
    emailSignature: 'Email signature',
    googleThumbtack: 'Google, Thumbtack',
  },
  messagingSetup: {
    findNumber: 'Find a phone number',
    invalidAreaCode: 'Area code does not exist',
    noMore: 'No more available',
    orUse: 'or use the ',
    searchAgain: 'Search again',
    searchLocal: 'Search local area codes',
    tryAnother: 'Try another area code',
    uniqueNumber: 'Unique number lookup',
  },
  messagingSetupScreen: {
    confirmNumber: {
      title: 'That number has\na nice ring to it!',
      confirmButton: 'Confirm my number',
      findNewNumber: 'Find a new number',
      errorConfirmingNumber: 'An error occured with that number. Try finding a different number.',
    },
    fewLeft: 'Only {{quantity}} left in this area code!',
    learnMore: 'Learn more',
    selectNumber: 'Select a number',
    selectNumberBelow: 'Select a number below',
  },
  OrvaBusinessLineScreen: {
    blurb: 'This is your Orva Business Line number for calling,\ntexting and more!',
    callForwarding: {
      description:
        'Allow up to 5 devices (including landlines) to receive Orva calls. All phones ring at the same time and the first to pick up takes the call.',
      theseNumbers: 'These numbers...',
      receive: 'Receive inbound Orva Calls',
    },
    headsUp: 'Heads up:',
    headsUpDescription: 'You may only change your Orva Business Line number one time.',
    numberAlreadyChanged: 'Phone number has already been changed.',
    resetNumber: {
      confirm: {
        title: 'Are you sure you want to change your number?',
        description: 'You can only change your Orva Business Line number one time per account.',
        yes: 'Yes, change',
      },
    },
    trustedNumber: {
      thisNumber: 'These numbers...',
      makesAndReceives: 'Make outbound Orva calls',
      makesAndReceivesDescription:
        'Let additional lines (licensed users on your Orva account) make outbound calls with this number. Only you will see these numbers — your contacts will see your Orva Business Line.\n\nNOTE: Additional users will need to have the Orva mobile app installed.\n',
    },
  },
  settingsBusinessLine: {
    failures: {
      blockedNumbers: 'Unable to update blocked numbers.',
      businessHours: 'Unable to update business hours.',
      callForwarding: 'Unable to update call forwarding.',
      greetingDelete: 'Unable to delete the voicemail greeting.',
      greetingList: 'Unable to load voicemail greetings.',
      greetingPlayback: 'Unable to play the voicemail greeting.',
      greetingRecording: 'Unable to record a voicemail greeting.',
      greetingUpdate: 'Unable to update the voicemail greeting.',
      greetingUpload: 'Error encountered when attempting to create a new Voicemail greeting.',
      snooze: 'Unable to update Do not disturb.',
    },
    controls: { choose: 'Use {{name}}', play: 'Play', stop: 'Stop', options: 'More options' },
    spoken: {
      blockedNumbers: 'Blocked numbers',
      businessHours: 'Business hours',
      callAutoReply: 'Call auto reply',
      callerId: 'Caller id',
      callRingtone: 'Call ringtone',
      callRouting: 'Call routing',
      number: 'Business line number',
      siri: 'Siri',
      voiceGreeting: 'Voice greetings',
    },
    voiceGreeting: { title: 'Voicemail greetings' },
    businessHours: {
      title: 'Business hours',
      description: {
        a: "When turned on, you'll only receive Orva calls and texts ",
        b: 'during the business hours you select. ',
        c: 'Outside of those times, calls and texts will be silenced.',
      },
    },
    callAutoReply: {
      title: 'Call auto-replies',
      screen: {
        blurb: 'One auto-reply will be sent per contact each day.',
        missed: {
          title: 'Missed call auto-reply',
          description: 'Sorry, you’ve reached me outside of...',
          enable: 'Enable for missed calls',
        },
        snooze: {
          title: 'Do not disturb auto-reply',
          description: 'Hi there. Sorry I missed you. I’m mom...',
        },
        businessHours: {
          title: 'Business hours auto-reply',
          description: 'Sorry, you’ve reached me outside of...',
        },
        relatedShortcuts: {
          title: 'Related shortcuts',
          manageBusinessHours: 'Manage business hours',
          supportArticle: 'Support article: Call auto-replies',
        },
      },
    },
    callRouting: { title: 'Call routing' },
    callerId: { title: 'Caller ID' },
    siri: { title: 'Siri' },
    blockedNumbers: { title: 'Blocked numbers' },
    callRingtone: { title: 'Call ringtone' },
    number: {
      changeNumber: 'Change number',
      changeNumberDialog: {
        description:
          'You may only change your Orva Business Line number one time. Once you make the change, you’ll no longer be able to make or receive calls or texts with your previous number, and all associated data will be removed to protect your security.\n\nYou may look up and verify a new number before confirming your change.\n\nReminder: Be sure to replace your old number with your new number anywhere it’s published online.',
        findNewNumber: 'Find a new number',
        title: 'Looking to change your number?',
      },
      oblDescription:
        'This is your business number for calling, texting, and more. Share it with your business contacts, and anywhere you promote your business',
      relatedShortcuts: 'Related shortcuts',
      supportArticle: 'Support article: Orva Business Line',
      title: 'Business line number',
      unableToChangeNumberDialog: {
        alreadyChanged: 'Phone number has already been changed the max number of allowable times.',
      },
    },
    questions: {
      title: 'Questions?',
      description: 'Check out our guides to get you up-and-running.',
      viewButton: 'View',
    },
  },
  numberGivenUpScreen: {
    title: 'Your account has no phone number.',
    description: 'Choose a new one to call and text\nfrom your business line.',
    button: 'Find a new number',
  },
  setupNotAvailableScreen: {
    title: 'Set up is not available\non the mobile app.',
    description: 'Please log into Orva using your\nweb browser to get started.',
    button: 'Go to web browser',
  },
  snooze: {
    callsAndTextsSilenced: 'Calls and texts are silenced',
    doNotDisturb: 'Do not disturb',
    ftu: {
      autoRepliesSection: {
        blurb: 'Always send the right message with...',
        description:
          "Be accessible, even when you're away. Send specific text replies for a variety of scenarios.",
        title: 'Auto-replies',
      },
      button: 'Customize your replies',
      introduction: 'Introducing snooze with auto-replies',
      nightlySnoozeSection: {
        description: 'Put your business communications to bed with a nightly snooze schedule.',
        title: 'Nightly Snooze',
      },
      snoozeSection: {
        description: 'Temporarily silence your incoming Orva calls and texts based on the timing you select.',
        title: 'Snooze',
      },
      title: 'Snooze tips',
    },
    notifications: {
      adjust: 'Adjust time',
      local: 'All Orva calls and texts will be silenced until',
      localTitle: 'Calls and texts silenced',
      paused: 'Silenced until',
      resume: 'Resume notifications now',
      title: 'Notifications',
      untilNextWeek: 'next Monday at ',
      untilTomorrow: 'tomorrow at ',
    },
    scheduledSnoozeLink: 'Set an Availability Schedule',
    silenceCallsAndTexts: 'Silence calls and texts',
    windows: {
      first: '30 minutes',
      second: '1 hour',
      third: '2 hours',
      fourth: 'Until tomorrow morning',
      fifth: 'Until next Monday',
    },
    relatedShortcuts: {
      title: 'Related shortcuts',
      businessHours: {
        title: 'Business hours',
        description: 'Choose when Orva calls and texts can reach you',
      },
    },
  },
  trustedNumberCodeVerification: {
    codeError: 'The code you entered did not match or is expired. Try again or resend the code.',
    codeErrorTitle: 'Invalid code',
    heading: 'Complete verification',
    resendCode: 'Resend code',
    submit: "Let's go",
    title: 'Enter the code you received',
  },
  trustedNumberManagement: {
    confirm: {
      message: "Are you sure you want to remove this number's permission to make outbound Orva calls?",
      title: 'Delete Outbound Number',
    },
    description:
      'Register a mobile device number to make calls from this Orva Business Line (no landlines). Once you receive and enter a verification code, registration for this number is complete.',
    empty:
      'No mobile number currently registered to this account. Add your primary device number to complete verification.',
    nameRequired: 'Please enter a device name',
    renameError: 'Unable to update device name',
  },
  trustedNumberSetup: {
    code: 'Enter code',
    description: 'As part of setup we need to verify your primary device phone number.',
    descriptionNoSetup: 'We need to verify your primary device phone number.',
    faq: {
      buttonText: 'Why we ask for this',
      explanation1: 'We verify your',
      explanation2: ' personal device number ',
      explanation3:
        'in order to connect your calls to Orva. This is most likely the device you are currently using.\n\nThe following won’t work:\n\n • Landlines\n • 3rd party phone numbers (Google Voice)\n\n\nWhen you make and receive calls, your contacts will only ever see your Orva Business line number.',
      title: 'Why are we asking for your mobile number?',
    },
    heading: 'One last thing',
    headingModal: 'Verify your number',
    moreDescription: "This is where we'll send your verification code.",
    placeholder: 'Mobile number',
    resend: 'Resend code',
    submit: 'Send code',
    title: 'Enter your mobile number',
  },
  userVerification: {
    dialog: {
      title: 'Business verification pending',
      message:
        'Once your business is verified, you can complete your business number setup. Check back soon.',
    },
    reconsider: {
      product: 'Products or services you provide',
      subtitle: 'Verifying your business info will help us improve your SMS compliance',
      title: 'Add your business info',
    },
  },
  vanitySearch: {
    alternateOptions:
      'Sorry, no matches for ({{areaCode}})\nHere are some more options in different area codes:',
    barPlaceholder: 'Numbers, words, or both',
    description: 'Keep your search simple',
    invalidQuery: 'Please use only letters and/or numbers',
    noResults: {
      example1: 'GYM, ME',
      example2: '888',
      searchTips: 'SEARCH TIPS',
      tip1: 'Keep it short: ',
      tip2: 'Try repetition: ',
    },
    tips: {
      description: 'For example, search ‘GYM’ for results like:',
      example1: 'ME, FIT, PEST',
      example2: '00, 888',
      tip1: 'Search a short word: ',
      tip2: 'Search repeat numbers: ',
      tip3: 'Long search terms may have fewer results',
    },
  },
};
