import type { ConfigContext, ExpoConfig } from 'expo/config';

/** Adds to `app.json` what depends on the environment of the build. */
export default function appConfig({ config }: ConfigContext): Partial<ExpoConfig> {
  const { EXPO_PUBLIC_API_ENV, EXPO_PUBLIC_CRASH_REPORTING_DSN, GOOGLE_SERVICES_FILE } = process.env;
  const plugins = [...(config.plugins ?? [])];
  if (EXPO_PUBLIC_API_ENV === 'local') plugins.push('./plugins/withLoopbackCleartext.js');
  // Uploads source maps during the Gradle build, which fails without a Sentry project.
  if (EXPO_PUBLIC_CRASH_REPORTING_DSN) plugins.push('@sentry/react-native/expo');
  return {
    ...config,
    android: { ...config.android, googleServicesFile: GOOGLE_SERVICES_FILE || undefined },
    plugins,
  };
}
