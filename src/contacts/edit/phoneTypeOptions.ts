/**
 * Type names offered for phones and faxes; fax leaves out Mobile.
 */
export const WORK = 'Work';
export const MOBILE = 'Mobile';
export const HOME = 'Home';
export const OTHER = 'Other';

export const phoneTypeOptions = [WORK, MOBILE, HOME, OTHER];
export const faxTypeOptions = [WORK, HOME, OTHER];
