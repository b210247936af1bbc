/*
 * Groups appointments into three titled sections by comparing their start and end with one moment.
 */
import dayjs from 'dayjs';
import { translate } from '../../i18n/translate';

interface Period {
  startDate: string | null;
  endDate: string | null;
}

export interface AppointmentSection<Row> {
  title: string;
  data: Row[];
}

/** Upcoming, ongoing and past appointments, each with the latest start first. */
export function buildSections<Row extends Period>(
  appointments: readonly Row[],
  now = new Date(),
): AppointmentSection<Row>[] {
  // Copies before sorting because the input is read-only. Dates are compared as text, and a
  // missing start counts as an empty string, which puts it last.
  const sorted = [...appointments].sort((a, b) => (b.startDate ?? '').localeCompare(a.startDate ?? ''));
  // A null time parses to an invalid date, for which both comparisons return false.
  const isAhead = (time: string | null) => dayjs(time).isAfter(now);
  const isOver = (time: string | null) => dayjs(time).isBefore(now);
  return [
    {
      title: translate('appointmentStatus.upcoming'),
      data: sorted.filter(({ startDate }) => isAhead(startDate)),
    },
    {
      title: translate('appointmentStatus.ongoing'),
      data: sorted.filter(({ startDate, endDate }) => isOver(startDate) && isAhead(endDate)),
    },
    { title: translate('appointmentStatus.past'), data: sorted.filter(({ endDate }) => isOver(endDate)) },
  ];
}
