/*
 * Shows a due date as a field or a text row, and opens a sheet with named choices when pressed. A
 * choice with a result is reported at once; one without opens a date dialog, followed by a time
 * dialog unless only a day is needed. Both ways end in the same handler, which remembers the label
 * and instant and tells the parent. The parent owns the selected date, while local state holds how
 * it was chosen.
 */
import { useState } from 'react';
import { Keyboard, View } from 'react-native';
import { formatMediumDate } from '../../formatting/dates';
import { getTomorrowAt9, isSameDate } from '../../formatting/dueDates';
import type { DateTimeEvent } from '../../host/dateTimeDialog';
import { translate } from '../../i18n/translate';
import { spacing, theme } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import Icon from '../Icon.component';
import type { IconName } from '../iconGlyphMap';
import ListItem from '../listItem/ListItem.component';
import { BottomSheetService } from '../overlays/BottomSheetService';
import Pressable from '../Pressable.component';
import DateTimePicker, { DateMode } from './DateTimePicker.component';
import { getDueDateChoices, getDueDateText, type DueDateOption, type DueDateType } from './dueDateChoices';
import { SelectChevron, SelectContainer, SelectHeader, SelectText } from './Select.component';

type Props = {
  /**
   * With "date" only a day is asked for; otherwise a time follows.
   */
  type: DueDateType;
  /** "text" draws a row with a link, everything else a field. */
  optionType?: string;
  options: readonly DueDateOption[];
  selected?: Date | string | null;
  /**
   * Read on the first render only; after that the label follows the user's choices.
   */
  initialLabel?: string;
  label?: string;
  iconName?: IconName;
  iconSize?: number;
  isNewTask?: boolean;
  trackId?: string;
  /** Shows a near date as a word ("Tomorrow") even before a choice is made. */
  isFromPostCall?: boolean;
  /**
   * `instant` is null for a choice that stands for no date. `value` is the choice's own value, or
   * "custom" for a date from the dialog.
   */
  onSelect: (instant: Date | null, value: string) => void;
};

/** Combines the day of one date with the time of another. */
function join(day: Date, time: Date): Date {
  // Works on a copy, since `setHours` would otherwise change the caller's date.
  const joined = new Date(day);
  // Seconds and milliseconds stay those of `day`. 10 May 09:00 joined with a time of 14:30 gives
  // 10 May 14:30.
  joined.setHours(time.getHours(), time.getMinutes());
  return joined;
}

/**
 * `onClose` without a date means that the user cancelled.
 */
type CustomDateProps = { type: DueDateType; start: Date; onClose: (chosen?: Date) => void };

/** Asks for a day and then, where it matters, for a time. */
function CustomDate({ type, start, onClose }: CustomDateProps) {
  // Also tells the step: undefined while the day is asked for, set while the time is.
  const [day, setDay] = useState<Date>();
  const change = ({ nativeEvent }: DateTimeEvent, date: Date) => {
    // An event without a timestamp counts as cancelling. It is tested first, so cancelling at the
    // time step also drops the day already picked.
    if (!nativeEvent.timestamp) onClose();
    else if (day) onClose(join(day, date));
    else if (type === 'date') onClose(join(date, start));
    else setDay(join(date, start));
  };
  return (
    <DateTimePicker
      minuteInterval={5}
      mode={day ? DateMode.TIME : DateMode.DATE}
      onValueChange={change}
      selected={day ?? start}
    />
  );
}

/** The due date: one of a few named choices, or a date of the user's own. */
export default function OptionDatePicker(props: Props) {
  const { type, options, label, iconName, iconSize = 18, isNewTask = false, onSelect } = props;
  // This is a new object on each render, so compare it by its time and not by identity.
  const selected = props.selected ? new Date(props.selected) : null;
  // The text row displays this, and it is also passed on when the choices are built.
  const [lastLabel, setLastLabel] = useState(props.initialLabel);
  const [hasChosen, setHasChosen] = useState(Boolean(props.isFromPostCall && selected));
  // Gives the date dialog a starting point when the parent has no selected date.
  const [lastInstant, setLastInstant] = useState<Date | null>(null);
  const [isDatePickerVisible, setIsDatePickerVisible] = useState(false);

  // A new task's default date counts as chosen.
  const [wasSelected, setWasSelected] = useState(Boolean(selected));
  // Runs during render, but only when the date appears or disappears. `wasSelected` is updated
  // first, so the condition is false on the next pass and the rendering ends.
  if (wasSelected !== Boolean(selected)) {
    setWasSelected(Boolean(selected));
    // Compares to the minute, because seconds play no part in recognising the default of tomorrow
    // at nine.
    if (isNewTask && isSameDate(selected, getTomorrowAt9(new Date()), 'minute')) setHasChosen(true);
  }

  const handleSelectDueDate = (instant: Date | null, choice: string, value: string) => {
    setLastLabel(choice);
    setLastInstant(instant);
    onSelect(instant, value);
    // A choice without a date, such as "none", also takes back the mark that something was chosen.
    setHasChosen(Boolean(instant));
  };

  const closeCustomDate = (chosen?: Date) => {
    setIsDatePickerVisible(false);
    // A cancelled dialog leaves the label, the instant and the parent's date as they were.
    if (chosen) handleSelectDueDate(chosen, formatMediumDate(chosen), 'custom');
  };

  const openChoices = () => {
    Keyboard.dismiss();
    const isTaskWithDate = type === 'datetime' && !isNewTask;
    // An existing task with a time is not offered "none": ["none", "today"] becomes ["today"].
    // Only the first place is looked at, so "none" has to lead the list. `slice` leaves the
    // caller's array unchanged.
    const offered = isTaskWithDate && options[0] === 'none' ? options.slice(1) : options;
    // The current time is taken at each opening, so relative choices do not go stale while the
    // screen stays open.
    const choices = getDueDateChoices(offered, { type, now: new Date(), selected, lastLabel });
    BottomSheetService.showBottomSheet({
      actionSheetSubmenu: {
        items: choices.map(({ isMarked, result, ...choice }) => ({
          category: {
            ...choice,
            selected: isMarked,
            iconName: result ? undefined : 'calendar',
            // A choice without a result is the one for the user's own date: it has the calendar
            // icon and reports nothing until the dialog is finished.
            action: () =>
              result
                ? handleSelectDueDate(result.instant, result.label, choice.value)
                : setIsDatePickerVisible(true),
          },
        })),
      },
    });
  };

  // The dialog is mounted only while visible, so its picked day is forgotten and each opening
  // starts with the day step.
  const dialog = isDatePickerVisible && (
    <CustomDate onClose={closeCustomDate} start={selected ?? lastInstant ?? new Date()} type={type} />
  );

  // This variant shows the last label and not a text made from the date, so a date changed only by
  // the parent does not alter the row.
  if (props.optionType === 'text') {
    return (
      <>
        {dialog}
        <ListItem
          description={<Typography.body1 type="link">{lastLabel}</Typography.body1>}
          extraDescriptionPadding={spacing.s1}
          onPress={openChoices}
          testID="edit-invoice-due-date"
          title={<Typography.caption strong>{translate('dueDate')}</Typography.caption>}
        />
      </>
    );
  }
  // `hasChosen` influences the wording, so the same date can read differently before and after a
  // choice.
  const text = selected ? getDueDateText(selected, hasChosen, new Date()) : '';
  return (
    <>
      {dialog}
      <Pressable
        accessibilityLabel={[label, text].filter(Boolean).join(', ')}
        onPress={openChoices}
        trackId={props.trackId}
        type="opacity"
      >
        <SelectContainer>
          {iconName && (
            <View style={{ paddingHorizontal: spacing.s1 }}>
              <Icon color={theme.inputLabelTextColor} name={iconName} size={iconSize} />
            </View>
          )}
          <SelectHeader iconName={iconName} isFocused={Boolean(selected)}>
            {label}
          </SelectHeader>
          <SelectText iconName={iconName}>{text || ' '}</SelectText>
          <SelectChevron />
        </SelectContainer>
      </Pressable>
    </>
  );
}
