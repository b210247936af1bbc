/*
 * Covers the queue of records that wait for a parent: what a retry hands to the registered
 * writers, what stays behind, and which input is refused. The queue and the writers are module
 * state, so each test starts by resetting both.
 */
import { registerRetryWriter, RetryRecords } from './RetryRecords';

const written: Record<string, unknown[]> = {};
beforeEach(() => {
  RetryRecords.reset();
  for (const subFeature of ['Tags', 'Tasks'] as const) {
    written[subFeature] = [];
    registerRetryWriter(subFeature, async (records: unknown[]) => written[subFeature].push(records));
  }
});

const add = (dependencyId: number, subFeature: 'Tags' | 'Tasks', data: { id: unknown }) =>
  RetryRecords.addRetry({ dependency: 'Contacts', dependencyId, subFeature, data });

// Contact 101 is asked for before 102, so its tag 3, `vip`, is kept and `later` is dropped.
// Contact 104 has nothing waiting and is passed over, while 103 was not asked for and stays
// queued.
test('hands back what waited for the stored parents, each record once and the first copy of it', async () => {
  const [vip, later, task] = [{ id: 3, name: 'VIP' }, { id: 3, name: 'later' }, { id: 9 }];
  add(101, 'Tags', vip);
  add(102, 'Tags', later);
  add(102, 'Tags', { id: 4 });
  add(101, 'Tasks', task);
  add(103, 'Tags', { id: 5 });
  await RetryRecords.retry({ dependency: 'Contacts', ids: [101, 102, 104] });
  expect(written).toEqual({ Tags: [[vip, { id: 4 }]], Tasks: [[task]] });
  expect(RetryRecords.getRetries()).toEqual({ Contacts: { 103: { Tags: [{ id: 5 }] } } });
});

const good = { dependency: 'Contacts', dependencyId: 1, subFeature: 'Tags', data: { id: 1 } };

// The first entry breaks all four rules, yet only the dependency is reported, because the checks
// run in a fixed order and stop at the first fault.
test.each([
  [{ dependency: 'Companies', dependencyId: '1', subFeature: 'Notes', data: null }, 'Bad dependency for'],
  [{ ...good, dependencyId: '101', data: null }, 'Bad dependencyId'],
  [{ ...good, dependencyId: 0 }, 'Bad dependencyId'],
  [{ ...good, data: {}, subFeature: 'Notes' }, 'Bad data'],
  [{ ...good, subFeature: 'Notes' }, 'Bad subFeature'],
])('refuses %j', (entry, message) => {
  expect(() => RetryRecords.addRetry(entry as never)).toThrow(
    `Error in retry.records - addRetry - ${message}`,
  );
});

// All ids are checked before any list is taken off, so the valid 101 ahead of the bad id loses
// nothing.
test('a local id among the parents leaves the queue untouched', async () => {
  add(101, 'Tags', { id: 3 });
  const ids = [101, 'local' as never];
  await expect(RetryRecords.retry({ dependency: 'Contacts', ids })).rejects.toThrow(
    'retry - Bad dependencyId',
  );
  expect(RetryRecords.getRetries()).toEqual({ Contacts: { 101: { Tags: [{ id: 3 }] } } });
});
