/** The local service also serves the app, so it is where this page came from. */
export const getLocalOrigin = (): string => window.location.origin;
