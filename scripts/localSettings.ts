/** Settings of a browser build that runs against the local service, which serves it from its own origin. */
export const LOCAL_SETTINGS = {
  EXPO_PUBLIC_BUILD_TARGET: 'dev',
  EXPO_PUBLIC_API_ENV: 'local',
  EXPO_PUBLIC_PRODUCT_ANALYTICS_URL: '/1/batch/product-analytics',
  EXPO_PUBLIC_SESSION_RECORDING_URL: '/1/batch/session-recording',
  EXPO_PUBLIC_EVENT_TRACING_URL: '/1/batch',
  EXPO_PUBLIC_PLACES_URL: '/maps/api/place',
  EXPO_PUBLIC_STORE_HOST: 'store.example.com',
};

/** Where an Android build for the `local` environment looks for the service. */
export const LOCAL_ORIGIN = 'http://localhost:3000';

/** The same settings for Android, which has no origin to resolve a path against. */
export const LOCAL_ANDROID_SETTINGS = Object.fromEntries(
  Object.entries(LOCAL_SETTINGS).map(([name, value]) => [name, value.replace(/^\//, `${LOCAL_ORIGIN}/`)]),
);
