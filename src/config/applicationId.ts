import app from '../../app.json';

/** The id under which the app is built and listed in the store. */
export const APPLICATION_ID = app.expo.android.package;
