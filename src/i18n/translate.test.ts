/*
 * Checks how dotted keys turn into text: plural choice, filled placeholders, fallbacks, the table
 * picked for a device language, and settings values inside texts. The module under test keeps its
 * merged texts in a module variable after the first lookup, so a case for another language needs a
 * newly loaded copy, which startIn provides. The cases up to the language table share one English
 * copy loaded at the top.
 */
import { overlay } from './lookup';
import type * as Translate from './translate';

let mockLanguage = 'en';
// Jest lifts this call above the imports and lets its factory use an outer variable whose name
// starts with "mock". The arrow function reads mockLanguage at call time, so a later assignment
// still counts.
jest.mock('../host/localization', () => ({ getLanguage: () => mockLanguage }));

/** The language is read once a start, so each case starts anew. */
function startIn(language: string): typeof Translate {
  mockLanguage = language;
  let module: typeof Translate | undefined;
  jest.isolateModules(() => {
    // The isolated registry runs the module afresh, with its cached texts still unset.
    module = jest.requireActual<typeof Translate>('./translate');
  });
  if (!module) throw new Error('translate was not loaded');
  return module;
}

const { translate, translateNode } = startIn('en');

// A count of 0 must pick "Now" and not be taken for a missing count. An empty defaultValue is
// kept, while no defaultValue gives back the key. The value "$1 $& $'" must come out unchanged,
// although String.replace would read these signs as patterns in a replacement string.
test.each<[Translate.TextKey, Translate.TextValues, string]>([
  ['activityFeed.time.past', { count: 0 }, 'Now'],
  ['activityFeed.time.past', { count: 1 }, '1 min ago'],
  ['activityFeed.time.past', { count: 5 }, '5 min ago'],
  ['activityFeed.messages', { count: 0, defaultValue: 'not this' }, ''],
  ['dueDateOptions.hours', { amount: 0, count: 0 }, 'In 0 hours'],
  ['deleteConversationsDialog.title', {}, 'Delete these conversations'],
  ['loadingScreen.provisioning.1', { email: 'lee@example.com' }, 'Account created for lee@example.com...'],
  ['loadingScreen.provisioning.3', { defaultValue: '' }, ''],
  ['loadingScreen.provisioning.3', {}, 'loadingScreen.provisioning.3'],
  ['tasks.assignedTo', { user: "$1 $& $'" }, "Assigned to $1 $& $'"],
  ['tasks.assignedTo', { user: undefined }, 'Assigned to '],
  ['tasks.assignedTo', {}, 'Assigned to '],
])('%s with %j', (key, values, text) => {
  expect(translate(key, values)).toBe(text);
});

// A plain property walk would find the inherited constructor and return its name.
test('a name that every object carries is no text', () => {
  expect(translate('constructor.name', { defaultValue: 'none' })).toBe('none');
});

test.each([
  ['fr', 'Annuler'],
  ['fr-CA', 'Annuler'],
  ['zh_Hans', '取消'],
  ['de', 'Cancel'],
])('%s takes its own texts', (language, cancel) => {
  const inLanguage = startIn(language);
  expect(inLanguage.translate('cancel')).toBe(cancel);
});

test('a text that a translation lacks stays English', () => {
  const english = { group: { known: 'Yes', added: 'New' } };
  expect(overlay(english, { group: { known: 'Oui' } })).toEqual({ group: { known: 'Oui', added: 'New' } });
});

test('a whole list comes in order', () => {
  expect(translateNode('appointments.daysOfWeek')).toEqual([
    'Sun',
    'Mon',
    'Tue',
    'Wed',
    'Thur',
    'Fri',
    'Sat',
  ]);
});

test.each(['es', 'fr', 'zh'])('%s takes addresses and numbers from the settings', (language) => {
  // Unlike jest.mock, doMock stays where it is written, so it must come before startIn loads the
  // module.
  jest.doMock('./settingTexts', () => ({ bookingHost: 'b.test', supportPhone: '555', webSite: 'w.test' }));
  const inLanguage = startIn(language);
  jest.dontMock('./settingTexts');
  expect(inLanguage.translate('supportScreen.supportNumber')).toBe('555');
  expect(inLanguage.translate('moreScreen.desktopAccessScreen.blurb.1')).toBe('w.test');
  expect(inLanguage.translate('appointments.share.textContent', { bookingLink: 'cake' })).toContain(
    'https://b.test/cake',
  );
});
