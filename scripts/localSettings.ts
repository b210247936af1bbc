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
