import type { Schema } from '../../../src/generated/operations.generated.ts';

type Line = Schema['PhoneNumberAccount'];

/** The line of an account that has no number. */
export const noLine = (): Line => ({ unregistered: true, hasBeenDeleted: false, trustedNumbers: [] });

/** The fields of a line whose number was just claimed. */
export const newLine = (phoneNumber: string) =>
  ({
    phoneNumber,
    conversationApiEnabled: true,
    incomingPhoneNumber: `+1971${phoneNumber.slice(-7)}`,
    status: 'active',
    unregistered: false,
    details: {
      autoReply: {
        fromCall: { active: false },
        fromSms: { active: false },
        nightlySnooze: { active: false },
        snooze: { active: false },
      },
      businessHours: [],
      businessHoursType: 'off',
      callForwardingNumbers: [],
      voicemailGreetingId: 'default',
    },
  }) satisfies Partial<Line>;

const OWNERS_PHONE = '15035550177';
const SET_UP_AT = '2024-03-04T17:20:00.000Z';

/** The bakery's line is set up. The other accounts have none. */
export function makeLine(legacyId: string): Line {
  if (legacyId !== 'harborbakery') return noLine();
  const line = newLine('+15035550142');
  return {
    ...line,
    hasBeenDeleted: false,
    details: {
      ...line.details,
      callForwardNumber: `+${OWNERS_PHONE}`,
      callForwardingNumbers: [
        { id: '1', name: "Maya's phone", phoneNumber: `+${OWNERS_PHONE}`, enabled: true, priority: 1 },
        { id: '2', name: 'Shop counter', phoneNumber: '+15035550110', enabled: true, priority: 2 },
      ],
    },
    trustedNumbers: [
      {
        id: OWNERS_PHONE,
        name: "Maya's phone",
        confirmed: true,
        createTime: SET_UP_AT,
        updateTime: SET_UP_AT,
        addedByCasId: 'cas-101',
      },
    ],
  };
}

type AreaCode = { location: string; country: string; stock: number; nearby: string[] };

/** The area codes that exist. 212 is sold out and 541 nearly so. */
export const areaCodes: Record<string, AreaCode | undefined> = {
  212: { location: 'New York, NY', country: 'US', stock: 0, nearby: ['646', '718'] },
  415: { location: 'San Francisco, CA', country: 'US', stock: 80, nearby: [] },
  503: { location: 'Portland, OR', country: 'US', stock: 80, nearby: ['541'] },
  541: { location: 'Eugene, OR', country: 'US', stock: 4, nearby: ['503'] },
  604: { location: 'Vancouver, BC', country: 'CA', stock: 24, nearby: [] },
  646: { location: 'Manhattan, NY', country: 'US', stock: 40, nearby: ['718'] },
  718: { location: 'Brooklyn, NY', country: 'US', stock: 40, nearby: ['646'] },
};

/** Last four digits that spell something: 4GYM, CAKE, CAFE, 2FIT, PEST, FOOD, 8888. */
const MEMORABLE = ['4496', '2253', '2233', '2348', '7378', '3663', '8888'];

/** Every number of an area code, whether claimed or not. */
export const numbersOf = (areaCode: string): string[] =>
  Array.from(
    { length: areaCodes[areaCode]?.stock ?? 0 },
    (_, index) => `+1${areaCode}555${MEMORABLE[index] ?? 1000 + index * 111}`,
  );
