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
  /** "dev", "alpha" or "release". */
  buildTarget: process.env.EXPO_PUBLIC_BUILD_TARGET ?? 'release',
  /** The identifier of a script update laid over the installed version. */
  scriptUpdate: process.env.EXPO_PUBLIC_SCRIPT_UPDATE ?? '',
  /** "true" in a build that automated end-to-end runs start. */
  endToEndRun: process.env.EXPO_PUBLIC_END_TO_END_RUN ?? '',
  crashReportingDsn: process.env.EXPO_PUBLIC_CRASH_REPORTING_DSN ?? '',
  mapsKey: process.env.EXPO_PUBLIC_MAPS_KEY ?? '',
} as const;
