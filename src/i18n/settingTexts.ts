import { settings } from '../config/settings';

// The build's own addresses and names, which the texts of every language must take from here.
export const { bookingHost, supportPhone, webSite } = settings;

const { givenName, familyName } = settings.sampleContact;
export const sampleContactName = `${givenName} ${familyName.replace(' (Sample)', '')}`;
