/*
 * Draws the week as seven rows, each with a switch and a press that opens the time chooser. It
 * holds no state: the segments decide which days are on, and changes leave through one callback,
 * with times for a day that is on and null for one that is off.
 */
import ListItem from '../../../components/listItem/ListItem.component';
import { Toggle } from '../../../components/listItem/ListItemParts';
import { translate } from '../../../i18n/translate';
import { NavigationShortcuts } from '../../../navigation/NavigationShortcuts';
import type { BusinessHoursSegment } from '../../../state/sessionTypes';
import { DEFAULT_TIMES, findDay, getDescriptionFromSegment, type Times } from './businessHours';

/**
 * The order matters, because the weekday number is the index plus one: Monday is 1 and Sunday 7.
 * The names also complete the translation keys.
 */
const DAYS = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday'] as const;

interface Props {
  segments: BusinessHoursSegment[];
  /** Null switches the day off. */
  onDayChange: (isoWeekday: number, times: Times | null) => void;
}

/** A row for each day, with its switch and its own hours. */
export function CustomSnooze({ segments, onDayChange }: Props) {
  return DAYS.map((name, index) => {
    const isoWeekday = index + 1;
    const title = translate(`days.${name}`);
    const segment = findDay(segments, isoWeekday);
    const chooseTime = () => {
      // Pressing a day that is off first switches it on with the default times. It therefore stays
      // on even if the chooser is left without a choice, and the chooser opens with those same
      // times.
      if (!segment) onDayChange(isoWeekday, DEFAULT_TIMES);
      const { beginTime, endTime } = segment ?? DEFAULT_TIMES;
      NavigationShortcuts.showCustomSnoozeChooseTime({
        title,
        isoWeekday,
        initialBeginTime: beginTime,
        initialEndTime: endTime,
        setBusinessHoursForDay: (times: Times) => onDayChange(isoWeekday, times),
      });
    };
    return (
      <ListItem
        description={segment && getDescriptionFromSegment(segment)}
        key={name}
        onPress={chooseTime}
        title={title}
        trailing={
          <Toggle
            accessibilityLabel={title}
            enabled={Boolean(segment)}
            onChange={(isOn) => onDayChange(isoWeekday, isOn ? DEFAULT_TIMES : null)}
          />
        }
      />
    );
  });
}
