/**
 * Collects the English wording for getting into the app: login and sign-up, the questions about a
 * new user, permission requests and the terms dialog. It is static data with no imports, so limits
 * quoted in the text, such as 7 password characters, a 30 minute lock or 90 day expiry, are bare
 * wording and must be kept in step by hand with the rules they describe. Some permission texts sit
 * under an android key with no ios partner, so reading ios there gives undefined. Employee keys
 * name the lower bound of their range: 7 people fall under six, "6-10". Use betterExperienceNoUser
 * when no {{username}} is available.
 */
export const signInTexts = {
  heritageModal: {
    description: 'Please try logging in to the Heritage app.',
    downloadHeritageButton: 'Download the Heritage app',
    header: 'Looks like you’re trying to log in to the wrong Orva mobile app ',
  },
  login: {
    accountExists: 'Account already exists for this email, please log in.',
    accountLocked:
      'Your Orva account has been temporarily locked. You can call support to unlock your account or wait 30 minutes and try again.',
    accountLockedTitle: 'Account locked',
    alreadyHaveAccount: 'Already have a Orva account?',
    biometric: 'Biometric unlock',
    controlWelcome: { title: 'Close deals.', titleFast: ' Fast.', subtitle: 'Calls, texts, and CRM' },
    createAPassword: 'Create a password',
    errorLoadingAccount: 'There was an error loading your account. Please try logging in again.',
    faceId: 'Face ID',
    forNewOrvaAccount: 'for',
    incorrectEmailOrPassword:
      "You've entered an incorrect email address and/or password for your Orva account.",
    logIn: 'Log in',
    loginUsername: 'Sign in with {{username}}',
    needAccount: 'Need an account?',
    noInternet: 'Oops, Looks like your offline. Please connect to the internet and try again.',
    noAccountExists: 'No account found for this email, please sign up or try again.',
    noAccountExistsNoSignUp: 'No account found for this email, please try again.',
    noAccountsFound:
      'There are no accounts associated with the email you entered. Please sign up or try again.',
    noAccountsFoundTitle: 'No accounts found',
    noBiometrics: 'No biometrics available',
    offline: 'Please connect to the internet to start using the app',
    offlineTitle: 'You are offline',
    passwordCriteria: {
      characters: 'At least 7 characters',
      lowercase: 'One lowercase letter',
      number: 'One number or symbol',
      uppercase: 'One uppercase letter',
    },
    passwordExpired:
      "It's been 90 days since you last changed your password. For security reasons please create a new one.",
    passwordExpiredTitle: 'Password expired',
    setupBiometrics: 'Setup biometrics in your device settings or sign in with email.',
    segmentation: {
      personal: {
        reason: {
          title: 'Choose the best match',
          subtitle: 'What is your main reason\nfor using Orva?',
          dating: 'Dating',
          buySell: 'Buying / Selling',
          job: 'Job hunting',
          privacy: 'Privacy',
          other: 'Other',
        },
      },
      business: {
        age: {
          title: 'How long have you been\nin business',
          short: "I'm just starting out 0-6 months",
          long: 'My business is 6+ months',
        },
        currentSolution: {
          title: 'How are you currently\nhandling business calls',
          twoDevices: 'I use two mobile devices',
          app: "I'm using another phone line app",
          team: 'My team handles the calls',
          new: "I'm a new business looking for a solution",
          other: 'Other',
        },
        employees: {
          title: 'How many people work\nat your company',
          solo: 'Just me',
          two: '2-5',
          six: '6-10',
          eleven: '11-50',
          fiftyone: '51+',
        },
        industry: {
          title: 'Choose what best\ndescribes your industry',
          realEstate: 'Real Estate',
          home: 'Home Services / Contractor',
          personal: 'Personal Services',
          health: 'Health / Wellness',
          creative: 'Creative Services',
          legal: 'Legal',
          financial: 'Financial Services',
          tech: 'Technology',
          ecommerce: 'E-Commerce / Retail',
          marketing: 'Marketing',
          other: 'Other',
        },
        sell: {
          title: 'What does your\nbusiness sell',
          goods: {
            title: 'Goods',
            subtitle:
              'I sell a tangible product (clothes, items, machinery, etc.), either online, at a physical location, or both',
          },
          services: {
            title: 'Services',
            subtitle:
              'I work with customers to provide one-time or ongoing home, professional, personal, or business services',
          },
          goodsAndServices: {
            title: 'Goods and Services',
            subtitle: 'I sell a tangible product and I work with clients or customers to provide a service',
          },
          subsAndProgs: {
            title: 'Subscriptions and Programs',
            subtitle:
              'I sell subscriptions to a service (Online programs, online-based training, training packages, etc.)',
          },
        },
      },
    },
    signUp: 'Sign up',
    signinWithEmail: 'Login with email',
    signinWithFaceId: 'Login with Face ID',
    signInWithTouchId: 'Login with Touch ID',
    signInWithBiometrics: 'Login with biometrics',
    submitEmail: 'Submit email for Log In',
    tellUsAboutYourself: { long: 'Tell us a bit\nabout yourself', short: 'Tell us about yourself' },
    touchId: 'Touch ID',
    unsuccessful: 'Login unsuccessful',
    usingOrvaFor: 'What do you want to\nuse Orva for?',
    usernamePlaceholder: 'Your work email',
    welcomeBack: 'Welcome back',
    peekCard: { title: 'Want to see more?', subtitle: 'Take a closer look' },
    peekPreview: { title: 'The best communication app', subtitle: 'Made to support small businesses' },
    profileTypes: {
      business: 'Work',
      businessDescription: 'Communicating with \nleads and customers.',
      personal: 'Personal',
      personalDescription: 'Personal communication, dating, selling, etc.',
      select: 'Select',
    },
    provisionFailed: 'Account not created',
    provisionFailedDescription:
      'No accounts can be created at this time. We apologize for the inconvenience.',
    provisionFailedInvalidUser: 'Invalid email. Please try again.',
    unsupported: {
      betterExperience: '{{username}}, a better app\nexperience is waiting for you!',
      betterExperienceNoUser: 'A better app\nexperience is waiting for you!',
      features: [
        'Create better client relationships',
        'Take notes about client calls',
        'Keep track of job tasks',
      ],
      moreFeatures:
        'For more features and a better user experience, please download the latest version of the app.',
      subtitle: 'We no longer support outdated versions of the app.',
      title: 'App update required',
      updateApp: 'Update app',
    },
  },
  permissions: {
    button: { android: 'Android Settings', ios: 'iOS Settings' },
    callMessage: { android: 'To use calling, you’ll need to allow Orva\n access to your Phone permission.' },
    callerIdMessage: { android: "To get Caller ID you'll need to turn it on in your Android Settings." },
    callerIdTitle: 'Enable Caller ID',
    callStateMessage:
      'To add notes and tasks right after a call, you’ll need to allow Orva access to your Phone permission.',
    callStateTitle: 'Allow access to calls',
    callTitle: 'Enable Calling',
    cameraAndStorageTitle: 'Turn on camera\nand storage permissions',
    cameraAndStorageMessage:
      "To take advantage of this feature you'll need to grant Orva permission to use the camera and storage in your Android Settings.",
    cameraMessage: {
      android:
        "To take advantage of this feature you'll need to grant Orva permission to use the camera in your Android Settings.",
    },
    cameraTitle: 'Turn on\ncamera permission',
    contactsMessage: 'To sync your contacts,\n we need your permission.',
    contactsTitle: 'Allow access to contacts',
    oblCallerIdMessage: 'To get Caller ID you’ll need to allow Orva to access your contacts.',
    microphoneMessage: {
      android:
        "To take advantage of this feature you'll need to grant Orva permission to use the microphone in your Android Settings",
    },
    microphoneTitle: 'Turn on\nmicrophone permission',
    notifications: {
      android: "To get push notifications from Orva, you'll need to turn them on in your Android Settings",
      title: 'Enable notifications',
    },
    permissionNeeded: 'Permission needed',
    photoLibraryMessage: {
      android:
        "To take advantage of this feature you'll need to grant Orva permission to use the photo library in your Android Settings.",
    },
    photoLibraryTitle: { android: 'Turn on\nstorage permission' },
    pushMessage: {
      android: "To get push notifications from Orva you'll need to turn them on in your Android Settings.",
    },
    pushTitle: 'Turn on push notifications',
    ringtoneDescription: 'To change your call ringtones you’ll need to allow Orva to access your contacts.',
    ringtoneTitle: 'Enable Contacts',
    steps: {
      allowCall: 'Allow the Phone permission',
      allowCamera: { android: 'Allow the Camera permission' },
      allowContacts: { android: 'Allow the Contacts permission' },
      allowMicrophone: { android: 'Allow the Microphone permission' },
      allowNotifications: 'Allow notifications',
      allowStorage: 'Allow the Storage permission',
      callBlocking: 'Tap "Call Blocking & Identification"',
      enableOrva: 'Enable Orva',
      vantorel: 'Tap on "Orva"',
      orvaSettings: { android: 'Open Orva in Android Settings' },
      notifications: 'Tap on "Notifications"',
      phone: 'Select Phone',
      settings: { android: 'Open Android Settings' },
      tapPermissions: 'Tap Permissions',
    },
  },
  permissionsPriming: {
    appTracking: 'App activity',
    appTrackingDescription: 'Help us tailor content to you',
    contacts: 'Choose contacts',
    contactsDescription:
      'Build your business phone book, only add the business contacts that you want. We don’t import them or share contact info with any third parties.',
    header: 'Permissions',
    notification: 'Notifications',
    notificationDescription:
      'Enable notifications for your client’s calls & texts. We will never send you junk alerts.',
    title: 'Allow access',
    securityText: 'We take your privacy very seriously.\nAnd have for over 20 years.',
  },
  termsDialog: {
    description: 'By creating an account, you\n agree to the following:',
    gotIt: 'Ok, got it',
    orvaTerms: 'Orva Terms of Use',
    oblTerms: 'Business Line Terms of Service',
    privacy: 'Privacy Policy',
    privacyBlurb: 'We take your privacy very seriously.\nAnd have for over 20 years.',
  },
};
