/*
 * Feeds series of offsets to the shared service and compares the events that its listeners hear.
 * The service is one instance for the whole run, so state is reset before each test and the
 * listeners are removed at the end.
 */
import { ScrollEventsService } from './ScrollEventsService';
import { ScrollListNames } from './ScrollListNames';

const { CONTACT_LIST, TASKS } = ScrollListNames;

let heard: string[];
const listeners = (['HIDE', 'SHOW'] as const).map((event) => ({
  event,
  listener: (name: string) => heard.push(`${event} ${name}`),
}));

beforeAll(() => listeners.forEach(({ event, listener }) => ScrollEventsService.addListener(event, listener)));
afterAll(() =>
  listeners.forEach(({ event, listener }) => ScrollEventsService.removeListener(event, listener)),
);
beforeEach(() => {
  // Marks the list as shown and clears the common scroll history; flags of other lists stay as
  // they are.
  ScrollEventsService.reset(CONTACT_LIST);
  heard = [];
});

const report = (offsets: number[], itemCount: number | undefined, name: string = CONTACT_LIST) =>
  offsets.forEach((offset) => {
    // Listeners run synchronously inside `trackScrollEvent`, so a longer list means that this very
    // offset caused the event, which is then added to the entry.
    const before = heard.length;
    ScrollEventsService.trackScrollEvent(offset, itemCount, name);
    if (heard.length > before) heard[before] = `${heard[before]} at ${offset}`;
  });

// The first move down sets the turning point at 100, so 350 is not yet beyond 100 + 250 but 351
// is. On the way back the turn is at 400: 300 is not below 400 - 100, 299 is.
test('hides 250 beyond and shows 100 before the place where the direction turned', () => {
  report([0, 100, 200, 300, 350, 351], 40);
  expect(heard).toEqual(['HIDE CONTACT_LIST at 351']);
  report([451, 400, 350, 300, 299, 200], 40);
  expect(heard.slice(1)).toEqual(['SHOW CONTACT_LIST at 299']);
});

test.each([
  ['a first report deep in the list', [300], 40, ['HIDE CONTACT_LIST at 300']],
  ['a list of unknown length', [300], undefined, ['HIDE CONTACT_LIST at 300']],
  ['a short list', [300, 900], 10, []],
  [
    'overscroll brings the chrome back once',
    [300, -5, -20],
    40,
    ['HIDE CONTACT_LIST at 300', 'SHOW CONTACT_LIST at -5'],
  ],
  [
    'the turning point counts in whole pixels',
    [120.4, 120.6, 371, 371.5],
    40,
    ['HIDE CONTACT_LIST at 371.5'],
  ],
])('%s', (_name, offsets, itemCount, events) => {
  report(offsets, itemCount);
  expect(heard).toEqual(events);
});

// This name is never reset, so its first report finds no "shown" flag.
test('a short list that was never shown announces itself once', () => {
  report([0, 50], 3, 'PRODUCT_LIST');
  expect(heard).toEqual(['SHOW PRODUCT_LIST at 0']);
});

test('each list keeps its own last announcement', () => {
  report([300], 40);
  // The offset 900 follows the 300 of the other list and counts as a turn downwards, so the limit
  // for hiding is 1150.
  report([900, 1151], 40, TASKS);
  report([1200], 40);
  expect(heard).toEqual(['HIDE CONTACT_LIST at 300', 'HIDE TASKS at 1151']);
});

test('a listener that was removed hears nothing more', () => {
  const listener = jest.fn();
  ScrollEventsService.addListener('HIDE', listener).remove();
  report([300], 40);
  expect(listener).not.toHaveBeenCalled();
});
