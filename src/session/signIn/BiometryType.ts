/** The kinds of biometric sensor. */
export const BiometryType = { BIOMETRIC: 0, FACE_ID: 1, NONE: 2, TOUCH_ID: 3 } as const;
export type BiometryType = (typeof BiometryType)[keyof typeof BiometryType];
