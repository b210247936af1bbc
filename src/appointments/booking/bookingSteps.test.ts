/*
 * Checks the date and type steps of a booking, and how fetched availability is merged into what is
 * already known. For the date step, `walk` plays the server: it answers each request that `react`
 * returns with fixed days or slots, and feeds the answer back until no request is left. The type
 * step needs no such exchange, so its cases fold a list of events over `chooseType`. The date
 * cases pass the constant `NOW` into the step functions, which therefore run without a fake clock.
 */
import dayjs from 'dayjs';
import { mergeDays, mergeSlots } from '../availability';
import { getFullDay, openDateStep, react, type DateEvent, type DateStep, type Reaction } from './dateStep';
import { chooseType, selectType, type TypeEvent } from './typeChoice';

/**
 * The text has no offset, so dayjs reads it as local time and the cases name the same wall-clock
 * hours in any time zone.
 */
const at = (text: string) => dayjs(`2031-${text}`).toDate();
const slot = (text: string) => ({ start: at(text).toISOString(), end: '', isFree: true });
/**
 * Twenty past the hour, so that rounding down to 14:00 shows in the expected dates.
 */
const NOW = at('03-07 14:20');

describe('the date step', () => {
  /**
   * Responds to the step's requests until it settles. Returns the days whose slots it requested, and its final
   * date.
   */
  function walk(freeDays: string[], freeSlots: string[], startDate?: Date) {
    const requested: string[] = [];
    let reaction: Reaction = { step: openDateStep(startDate, NOW), request: 'days' };
    for (let turn = 0; reaction.request; turn += 1) {
      // Turns an endless exchange of requests and answers into a failed test instead of a hang.
      if (turn > 50) throw new Error('The step never rests');
      if (reaction.request === 'slots') requested.push(dayjs(reaction.step.currentDate).format('D'));
      // The answers are the same on each turn, so the step itself has to pick out what belongs to
      // its current date.
      const event: DateEvent =
        reaction.request === 'days'
          ? { kind: 'daysLoaded', days: freeDays.map(at) }
          : { kind: 'slotsLoaded', slots: freeSlots.map(slot) };
      reaction = react(reaction.step, event, NOW);
    }
    return `${requested.join()} > ${dayjs(reaction.step.currentDate).format('D HH:mm')}`;
  }

  // In the second case the 14:00 slot is not later than the step's own 14:00, so the 7th counts as
  // full. The 8th and 9th are still asked, because `react` jumps to a free day only if it is the
  // last one. With no slots on the 20th, the step goes to the 21st, is sent back, finds the 20th
  // in `loadedDays` and stops.
  test.each([
    ['rests on a day with a slot', ['03-07', '03-20'], ['03-07 14:30'], '7 > 7 14:00'],
    [
      'passes days without slots, also a clock change',
      ['03-07', '03-10', '03-20'],
      ['03-07 14:00', '03-10 09:00'],
      '7,8,9,10 > 10 00:00',
    ],
    ['loads the slots of the last free day', ['03-20'], ['03-20 09:00'], '20 > 20 00:00'],
    ['asks for them once if there are none', ['03-20'], [], '20 > 20 00:00'],
    ['rests without free days', [], [], ' > 7 14:00'],
  ])('%s', (_name, days, slots, expected) => {
    expect(walk(days, slots)).toBe(expected);
  });

  test('a chosen day without slots is named until the user chooses again', () => {
    const choose = (step: DateStep, day: string) =>
      react(step, { kind: 'dayPressed', day: at(day), type: 'available' }, NOW).step;
    const chosen = choose(openDateStep(undefined, NOW), '03-12');
    expect(getFullDay(chosen)).toBeUndefined();
    // The 12th is not free, so the step moves to the 13th but keeps the 12th as `chosenDay`.
    const { step } = react(chosen, { kind: 'daysLoaded', days: [at('03-13')] }, NOW);
    expect([step.currentDate, getFullDay(step)]).toEqual([at('03-13'), at('03-12')]);
    expect(getFullDay(choose(step, '03-14'))).toBeUndefined();
  });

  test('a start date in the past counts as now', () => {
    expect(walk([], [], at('03-01'))).toBe(' > 7 14:00');
  });

  test.each<[string, DateEvent, Date | undefined]>([
    ['an unavailable day', { kind: 'dayPressed', day: at('03-12'), type: 'unavailable' }, undefined],
    ['a past day', { kind: 'dayPressed', day: at('02-27'), type: 'otherMonth' }, undefined],
    ['today', { kind: 'dayPressed', day: at('03-07'), type: 'today' }, at('03-07 14:00')],
    ['the current month', { kind: 'monthShown', month: at('03-01') }, at('03-07 14:00')],
    ['a later month', { kind: 'monthShown', month: at('05-01') }, at('05-01')],
    ['late slots of a day that was left', { kind: 'slotsLoaded', slots: [slot('03-07 15:00')] }, undefined],
  ])('reacts to %s', (_name, event, date) => {
    // The step starts on 2 April with no slots awaited, which is why late slots change nothing. An
    // expected `undefined` stands for staying on that date without a request.
    const { step, request } = react(openDateStep(at('04-02'), NOW), event, NOW);
    expect([step.currentDate, request]).toEqual(date ? [date, 'days'] : [at('04-02'), undefined]);
  });
});

test('free days keep their date in every time zone, and those that have filled up since go', () => {
  const days = [
    { day: '2031-03-08', isFree: false },
    { day: '2031-03-09', isFree: true },
    { day: '2031-03-10', isFree: false },
    { day: '2031-03-11', isFree: true },
  ];
  // 8 March stays although it is reported as not free: it lies before the date passed in. 2 May
  // stays because the answer does not mention it. The expected values are local midnights; `new
  // Date` would read a date-only string as midnight UTC, which is still the day before in zones
  // west of it.
  const known = ['03-08', '03-10', '03-11', '05-02'].map(at);
  expect(mergeDays(known, days, at('03-09 14:00'))).toEqual(['03-08', '03-09', '03-11', '05-02'].map(at));
});

test('a slot that the service no longer lists goes, and those of other days stay', () => {
  const known = ['03-09 10:00', '03-09 11:00', '03-10 10:00'].map(slot);
  // The answer lists 11:00 before 09:00 and repeats a known slot, so the result also has to be
  // sorted and free of duplicates.
  const merged = mergeSlots(known, ['03-09 11:00', '03-09 09:00'].map(slot), at('03-09'));
  expect(merged).toEqual(['03-09 09:00', '03-09 11:00', '03-10 10:00'].map(slot));
});

describe('the type step', () => {
  const row = (locationType: string): TypeEvent => ({
    kind: 'rowPressed',
    type: { id: locationType, bookingLink: locationType, locationType },
  });
  const typed = (text: string): TypeEvent => ({ kind: 'typed', text });
  const validate: TypeEvent = { kind: 'validate' };
  const [phone, link] = [row('CLIENT_SET_PHONE'), row('CLIENT_SET_ONLINE')];

  test.each<[string, TypeEvent[], object]>([
    [
      'a fixed location needs nothing more',
      [row('PHONE'), row('ONLINE')],
      { type: { bookingLink: 'ONLINE' }, isComplete: true },
    ],
    ['a short number is an error', [phone, typed('12345'), validate], { hasError: true, isComplete: false }],
    [
      'a changed number needs validating again',
      [phone, typed('5035550177'), validate, typed('50355501778')],
      { isComplete: false },
    ],
    [
      'another row clears a validated location',
      [phone, typed('5035550177'), validate, link],
      { type: null, location: '' },
    ],
    [
      'a link gets a scheme',
      [link, typed('meet.example.com'), validate],
      { location: 'http://meet.example.com', isComplete: true },
    ],
    [
      'a typed scheme is not doubled',
      [link, typed('h'), typed('http://https://a.com')],
      { location: 'https://a.com' },
    ],
    ['the added scheme can be deleted', [link, typed('a'), typed('http://')], { location: '' }],
  ])('%s', (_name, events, choice) => {
    // `toMatchObject` compares just the fields that a case names.
    expect(events.reduce(chooseType, selectType())).toMatchObject(choice);
  });
});
