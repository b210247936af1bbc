/**
 * Settings of the build, taken from the environment when the bundle is made. An empty value turns the
 * client that needs it off.
 */
export const settings = {
  apiHosts: {
    prod: process.env.EXPO_PUBLIC_API_HOST_PROD ?? '',
    stage: process.env.EXPO_PUBLIC_API_HOST_STAGE ?? '',
    intg: process.env.EXPO_PUBLIC_API_HOST_INTG ?? '',
    local: process.env.EXPO_PUBLIC_API_HOST_LOCAL ?? 'localhost:3000',
  },
  signInHosts: {
    prod: process.env.EXPO_PUBLIC_SIGN_IN_HOST_PROD ?? '',
    stage: process.env.EXPO_PUBLIC_SIGN_IN_HOST_STAGE ?? '',
    intg: process.env.EXPO_PUBLIC_SIGN_IN_HOST_INTG ?? '',
  },
  webDomains: {
    prod: process.env.EXPO_PUBLIC_WEB_DOMAIN_PROD ?? '',
    stage: process.env.EXPO_PUBLIC_WEB_DOMAIN_STAGE ?? '',
    intg: process.env.EXPO_PUBLIC_WEB_DOMAIN_INTG ?? '',
  },
  /** The environment that a fresh installation starts in: "local", "intg" or "stge"; empty for production. */
  apiEnv: process.env.EXPO_PUBLIC_API_ENV ?? '',
  /** "dev", "alpha" or "release". */
  buildTarget: process.env.EXPO_PUBLIC_BUILD_TARGET ?? 'release',
  /** The id of an over-the-air update. */
  scriptUpdate: process.env.EXPO_PUBLIC_SCRIPT_UPDATE ?? '',
  /** "true" in a build that automated end-to-end runs start. */
  endToEndRun: process.env.EXPO_PUBLIC_END_TO_END_RUN ?? '',
  crashReportingDsn: process.env.EXPO_PUBLIC_CRASH_REPORTING_DSN ?? '',
  analytics: {
    /** Where product events go, with one key for each flavour of the build. */
    productUrl: process.env.EXPO_PUBLIC_PRODUCT_ANALYTICS_URL ?? '',
    productKeys: {
      dev: process.env.EXPO_PUBLIC_PRODUCT_ANALYTICS_KEY_DEV ?? '',
      alpha: process.env.EXPO_PUBLIC_PRODUCT_ANALYTICS_KEY_ALPHA ?? '',
      release: process.env.EXPO_PUBLIC_PRODUCT_ANALYTICS_KEY ?? '',
    },
    recordingUrl: process.env.EXPO_PUBLIC_SESSION_RECORDING_URL ?? '',
    /** The event-tracing service's address up to and with its path `/1/batch`. */
    tracingUrl: process.env.EXPO_PUBLIC_EVENT_TRACING_URL ?? '',
    tracingKey: process.env.EXPO_PUBLIC_EVENT_TRACING_KEY ?? '',
  },
  /** The origin of the service's web application, whichever environment the app uses. */
  webApp: process.env.EXPO_PUBLIC_WEB_APP ?? 'https://app.example.com',
  /** The origin of the service's static files. Without it the line's address-book entry has no picture. */
  webHosting: process.env.EXPO_PUBLIC_WEB_HOSTING ?? '',
  /** The host of the web sign-up page. Without it the page is taken from the API's host. */
  signUpHost: process.env.EXPO_PUBLIC_SIGN_UP_HOST ?? '',
  /** The service's code of the edition that new accounts get. */
  signUpEdition: process.env.EXPO_PUBLIC_SIGN_UP_EDITION ?? '1',
  /** The host of the tutorial videos. Without it they are taken from the API's host. */
  videoHost: process.env.EXPO_PUBLIC_VIDEO_HOST ?? '',
  helpHost: process.env.EXPO_PUBLIC_HELP_HOST ?? 'help.example.com',
  /** The base URL of the legal pages, without a trailing slash. */
  legalPages: process.env.EXPO_PUBLIC_LEGAL_PAGES ?? 'https://www.example.com/legal',
  /** Where the older product, the Heritage app, can be installed from. */
  heritageStoreListing: process.env.EXPO_PUBLIC_HERITAGE_LISTING ?? 'market://details?id=com.orva.heritage',
  /** The app's page in the store that a recommendation links to. */
  storeLink: process.env.EXPO_PUBLIC_STORE_LINK ?? 'https://apps.example.com/orva',
  storeHost: process.env.EXPO_PUBLIC_STORE_HOST ?? '',
  /** The place search's address up to and with its path `/maps/api/place`. */
  placesUrl: process.env.EXPO_PUBLIC_PLACES_URL ?? '',
  /** The public service that finds a person's picture by the digest of an e-mail address. */
  avatarHost: process.env.EXPO_PUBLIC_AVATAR_HOST ?? '',
  /** Addresses, numbers and names that texts mention. */
  bookingHost: process.env.EXPO_PUBLIC_BOOKING_HOST ?? 'book.example.com',
  webSite: process.env.EXPO_PUBLIC_WEB_SITE ?? 'www.example.com',
  supportPhone: process.env.EXPO_PUBLIC_SUPPORT_PHONE ?? '+1 (503) 555-0100',
  sampleContact: {
    givenName: 'Riley',
    familyName: 'Stone (Sample)',
    quoteSubject: 'Your quote, Riley Stone',
  },
} as const;
