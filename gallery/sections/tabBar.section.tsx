/*
 * Builds the gallery's tab bar examples from two lists of tabs, one with counts and a refresh
 * control, one with a badge, plus a bar without tabs. A tab carries the component of its page, and
 * the lists are created once, while the module loads.
 */
import Button from '../../src/components/Button.component';
import ListItem from '../../src/components/listItem/ListItem.component';
import TabBar, { type Tab } from '../../src/components/TabBar.component';
import { RefreshControl } from '../../src/host/refreshControl';
import type { Section } from '../section';

/**
 * Returns a new component on each call. Calling it during a render would give React another
 * component type each time and remount the rows.
 */
const scene = (title: string) =>
  function Rows() {
    return Array.from({ length: 20 }, (_, i) => <ListItem key={i} title={`${title} ${i + 1}`} />);
  };
const refreshControl = () => <RefreshControl onRefresh={() => {}} refreshing={false} />;

const tasks: Tab[] = [
  { title: 'All', component: scene('Task'), props: { count: 24, renderRefreshControl: refreshControl } },
  {
    title: 'Upcoming',
    component: scene('Upcoming task'),
    props: { count: 7, renderRefreshControl: refreshControl },
  },
  {
    title: 'Past due',
    component: scene('Late task'),
    props: { count: 128, renderRefreshControl: refreshControl },
  },
];

/**
 * `jumpTo` is optional, and without it a press does nothing. Its argument has to match the `key`
 * of a tab in the list below.
 */
function Invite({ jumpTo }: { jumpTo?: (key: string) => void }) {
  return <Button onPress={() => jumpTo?.('schedule')} text="To the schedule" />;
}
const appointments: Tab[] = [
  { key: 'invite', title: 'Invite', component: Invite },
  { key: 'schedule', title: 'Schedule', component: scene('Appointment'), hasBadge: true },
];

const section: Section = {
  title: 'Tab bars',
  examples: [
    { name: 'Counts', element: <TabBar tabs={tasks} trackSource="Tasks" />, height: 300 },
    {
      name: 'Badge, no counts',
      element: <TabBar hideCount tabs={appointments} trackSource="Appointments" />,
      height: 240,
    },
    { name: 'Nothing yet', element: <TabBar tabs={[]} /> },
  ],
};
export default section;
