/*
 * Covers the states of `SearchableList`, its pull indicator, and two behaviours of the list page:
 * its first scroll report and its bottom padding. The state tests render with few props and reduce
 * the screen to one word.
 */
import { act, render, screen } from '@testing-library/react-native';
import type { ComponentProps, ReactElement } from 'react';
import { Text, type RefreshControlProps } from 'react-native';
import ListPage, { getListPadding } from './ListPage.component';
import { SearchableList } from './SearchableList.component';
import { ScrollEventsService } from './ScrollEventsService';

const list = (props: Partial<ComponentProps<typeof SearchableList<string>>>) => (
  <SearchableList data={[]} renderItem={({ item }) => <Text>{item}</Text>} {...props} />
);
/**
 * Looks for known texts first; if none is found, any output at all counts as the placeholder. The
 * pattern is turned into a string, which is why the table expects '/No results/' with its slashes.
 */
const shown = () =>
  ['a record', /No results/]
    .filter((text) => screen.queryByText(text))
    .map(String)
    .join() || (screen.toJSON() ? 'placeholder' : 'nothing');

test.each([
  ['records, though nothing is loaded yet', { data: ['a record'] }, 'a record'],
  ['nothing loaded', { query: 'Zz' }, 'placeholder'],
  ['a search without a result', { isLoaded: true, query: 'Zz' }, '/No results/'],
  ['no records at all', { isLoaded: true }, 'nothing'],
])('%s', async (_name, props, expected) => {
  await render(list(props));
  expect(shown()).toBe(expected);
});

test('the indicator of a pull turns until the caller has refreshed', async () => {
  const props = { data: ['a record'], onRefresh: () => {} };
  await render(list(props));
  // Reads the control anew each time, because a rerender creates a new element with new props.
  const control = () =>
    screen.container.queryAll(({ type }) => type === 'RCTScrollView')[0].props
      .refreshControl as ReactElement<RefreshControlProps>;
  const turns: boolean[] = [];
  await act(() => control().props.onRefresh?.());
  // Plays the caller's side after the pull: not started yet, refreshing, finished. The first false
  // must not stop the indicator; only the one after true does.
  for (const isRefreshing of [false, true, false]) {
    await screen.rerender(list({ ...props, isRefreshing }));
    turns.push(control().props.refreshing);
  }
  expect(turns).toEqual([true, true, false]);
});

test('a list page announces itself as it is first drawn', async () => {
  // The spy still runs the real method and records the arguments.
  const track = jest.spyOn(ScrollEventsService, 'trackScrollEvent');
  await render(
    <ListPage
      renderItem={() => null}
      sections={[{ title: 'Empty', data: [] }, { data: ['one'] }]}
      usedIn="CALLS"
    />,
  );
  // Exactly one report: offset 0, item count 0 and the list's name. A count below 15 puts it on
  // the service's path for short lists.
  expect(track.mock.calls).toEqual([[0, 0, 'CALLS']]);
  // A section without rows must not draw its title either.
  expect(screen.queryByText('Empty')).toBeNull();
});

// Few rows get extra room: with 400 as the first argument, 3 rows give 263 and 6 rows give 79, the
// difference being the 184.
test.each([
  [3, 75 + 184 + 4],
  [6, 75 + 4],
])('%i rows leave the room below them that the page has', (rows, paddingBottom) => {
  expect(getListPadding(400, rows).paddingBottom).toBe(paddingBottom);
});
