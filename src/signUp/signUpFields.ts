/**
 * Names the sign-up fields and reads what was typed into them from a list. A field missing from
 * the list reads as an empty string once trimmed.
 */
export const LoginType = {
  BUSINESS_NAME: 'businessName',
  EMAIL: 'email',
  FIRST_NAME: 'firstName',
  LAST_NAME: 'lastName',
  PASSWORD: 'password',
  PROFILE_TYPE: 'profileType',
} as const;
export type LoginType = (typeof LoginType)[keyof typeof LoginType];

export type SignUpField = { type: LoginType; title: string; value: string };

/**
 * With two fields of one type, the first wins.
 */
export const lookupField = (fields: SignUpField[], type: LoginType): SignUpField | undefined =>
  fields.find((field) => field.type === type);

/** What was typed into a field, without surrounding white space. */
export const trimmedValue = (fields: SignUpField[], type: LoginType): string =>
  lookupField(fields, type)?.value.trim() ?? '';
