/*
 * Shows the start and end rows for one weekday and hands each picked pair of times to a callback
 * received as a parameter. The weekday is looked up in the account's schedule, already converted
 * to local time; the initial times fill in when that day has no segment. No state is kept here.
 */
import Page from '../../../components/Page.component';
import { translateNode } from '../../../i18n/translate';
import { routeParams } from '../../../navigation/NavigationParameters.component';
import { usePhoneAccount } from '../../phoneAccountSelectors';
import { DEFAULT_BEGIN_TIME, DEFAULT_END_TIME, findDay, scheduleOf, type Times } from './businessHours';
import { HoursDescription } from './HoursDescription.component';
import { StartEndTimePicker } from './StartEndTimePicker.component';

interface Props {
  isoWeekday?: number;
  initialBeginTime?: string;
  initialEndTime?: string;
  setBusinessHoursForDay?: (times: Times) => void;
}

/** One day's hours. Each change is sent at once; a refused one disappears, as the times come from the store. */
function ChooseTime({
  isoWeekday,
  initialBeginTime = DEFAULT_BEGIN_TIME,
  initialEndTime = DEFAULT_END_TIME,
  setBusinessHoursForDay,
}: Props) {
  // Without a weekday no segment matches, since `findDay` compares with undefined, and the initial
  // times are shown.
  const stored = findDay(scheduleOf(usePhoneAccount()?.details).segments, isoWeekday);
  return (
    <Page isScrollView>
      <HoursDescription texts={translateNode('moreScreen.scheduledSnooze.description')} />
      <StartEndTimePicker
        onChange={(times) => setBusinessHoursForDay?.(times)}
        times={stored ?? { beginTime: initialBeginTime, endTime: initialEndTime }}
      />
    </Page>
  );
}

export const CustomSnoozeChooseTimeScreen = routeParams(ChooseTime);
