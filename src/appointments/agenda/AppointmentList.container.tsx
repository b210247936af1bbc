/*
 * Feeds the agenda list: it combines the stored appointments, read by a live query, with the
 * current day and the selected date, and turns them into list items. Fetches are dispatched to the
 * store, which supplies only the loading and failure flags here; the rows themselves come from the
 * database. A pull fetches again and also moves the start date back, which brings out the times
 * and month titles of earlier appointments.
 */
import dayjs from 'dayjs';
import { useEffect, useMemo, useState } from 'react';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import ErrorPage from '../../components/ErrorPage.component';
import { useCurrentTime } from '../../host/useCurrentTime';
import { translate } from '../../i18n/translate';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { RouteNames } from '../../navigation/routes';
import { useReadiness } from '../../navigation/tracking/usePerformance';
import { dispatch } from '../../state/access';
import { useAppSelector } from '../../state/hooks';
import { useTimeout } from '../../utils/timerHooks';
import { useAppointmentTypes } from '../appointmentQueries';
import { AppointmentsActions } from '../AppointmentsActions';
import { useAgendaAppointments } from './agendaQuery';
import { buildAgenda } from './agendaSections';
import { AppointmentListScreen } from './AppointmentList.screen';

const PAST_DAYS = 90;
const PAST_BAND_MS = 5000;

interface Props {
  /** Today, if the user has selected none. */
  selectedDate?: Date;
  /** Switches to another tab of the appointments screen. */
  jumpTo?: (key: string) => void;
}

/** The agenda: every stored appointment, by month. */
export function AppointmentListContainer({ selectedDate: chosenDate, jumpTo }: Props) {
  const now = useCurrentTime();
  // A number that changes only with the day. Through it, today stays the same Date object while
  // now moves on, and the items are not rebuilt each time.
  const midnight = dayjs(now).startOf('day').valueOf();
  const today = useMemo(() => new Date(midnight), [midnight]);
  const selectedDate = chosenDate ?? today;
  const appointments = useAgendaAppointments();
  const appointmentTypes = useAppointmentTypes();
  const isLoading = useAppSelector((state) => state.appointments.appointmentsLoading);
  const hasFailed = useAppSelector((state) => Boolean(state.appointments.appointmentsErrors));
  const items = useMemo(
    () => appointments && buildAgenda(appointments, [today, selectedDate]),
    [appointments, selectedDate, today],
  );
  useReadiness(RouteNames.APPOINTMENTS, Boolean(items));

  // Each pull moves the start further back, until another date is selected.
  const [pulled, setPulled] = useState<{ from: Date; to: Date }>();
  // Compares Date objects by identity, so another selection, or the new object for today after
  // midnight, drops the pull without an effect to reset it. With 30 June selected, the first pull
  // leads to 1 April, 90 days earlier, and the next one counts from there.
  const startDate = pulled?.from === selectedDate ? pulled.to : selectedDate;
  const [isShowingPast, setIsShowingPast] = useState(false);
  // The band closes after its own five seconds, whether or not the fetch has ended.
  useTimeout(() => setIsShowingPast(false), isShowingPast ? PAST_BAND_MS : null);

  useEffect(() => {
    dispatch(AppointmentsActions.fetch());
  }, []);
  const refresh = () => void dispatch(AppointmentsActions.fetch(true));

  // The start date moves before the fetch answers, so appointments that are already stored get
  // their times at once.
  const showPreviousAppointments = () => {
    setIsShowingPast(true);
    setPulled({ from: selectedDate, to: dayjs(startDate).subtract(PAST_DAYS, 'day').toDate() });
    refresh();
    Analytics.trackEvent(eventName(AnalyticsEvents.APPOINTMENTS, AnalyticsEvents.PULL_TO_REFRESH));
  };

  // The early returns come after the last hook, since React needs the same hooks on each render.
  // Undefined items mean that the database is not read yet, which differs from an empty agenda.
  if (!items) return null;
  // An empty agenda would tell the user that the days are free.
  if (appointments?.length === 0 && hasFailed)
    return <ErrorPage onRetry={refresh} text={translate('errors.generic')} />;
  // Inside the tab bar, the invite link switches tabs, and its key must match the one in the
  // appointments screen. Without jumpTo it navigates instead.
  return (
    <AppointmentListScreen
      appointmentTypes={appointmentTypes}
      isLoading={isLoading}
      isShowingPast={isShowingPast}
      items={items}
      // The first fetch puts past appointments above today's row, and a new day starts: the list opens on today again.
      key={`${midnight} ${appointments?.length ? 'filled' : 'empty'}`}
      now={now}
      onRefresh={showPreviousAppointments}
      onSendInvite={() => (jumpTo ? jumpTo('invite') : NavigationShortcuts.showAppointmentList())}
      startDate={startDate}
    />
  );
}
