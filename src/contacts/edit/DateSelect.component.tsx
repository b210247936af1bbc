/*
 * Lets the user pick a date, a weekday or a month, and adapts the date form to the contact's
 * stored texts. DateSelect shows the choice as a label and works out where the picker starts. On
 * iOS the picker opens in a sheet that reports on Done or Reset, elsewhere in a dialog that
 * reports at once. ContactDetailsDateInput wraps this for the form, with readDay and writeDay
 * turning the stored text into a Date and back.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { FullStoryClasses } from '../../analytics/FullStoryService';
import DateTimePicker from '../../components/inputs/DateTimePicker.component';
import OptionList from '../../components/inputs/OptionList.component';
import {
  SelectChevron,
  SelectContainer,
  SelectHeader,
  SelectText,
} from '../../components/inputs/Select.component';
import { BottomSheetService } from '../../components/overlays/BottomSheetService';
import Pressable from '../../components/Pressable.component';
import { isIOS } from '../../device/appInfo';
import { getDayName, getDays, getMonthName, getMonths } from '../../formatting/calendarNames';
import { formatLayout } from '../../formatting/dateLocales';
import { translate } from '../../i18n/translate';
import type { RecordingProps } from '../../theme/recordingAttributes';
import { Clearable, type FieldProps } from './formParts';

export const FieldType = { DATE: 'date', DAY: 'day', MONTH: 'month' } as const;
type FieldType = (typeof FieldType)[keyof typeof FieldType];

/** A date, or the number of a weekday or month as a text. */
type Value = Date | string;

interface PickerProps {
  isMonth: boolean;
  selected: string;
  onValueChange: (value: string) => void;
}

export function DayOrMonthPicker({ isMonth, selected, onValueChange }: PickerProps) {
  // The list keeps its own mark of the pressed option. The sheet holds the choice in a plain
  // variable, and changing that doesn't render the list again.
  const [current, setCurrent] = useState<unknown>(selected);
  return (
    <OptionList
      checkSelected={(value) => value === current}
      onPress={({ value }) => {
        setCurrent(value);
        onValueChange(String(value));
      }}
      options={isMonth ? getMonths() : getDays()}
    />
  );
}

/**
 * Month texts count from 1 but getMonth() counts from 0, hence the added one: a date in March
 * gives 2 and is looked up as '3'. A text is passed on as it is.
 */
function renderLabel(field: FieldType, value: Value): string {
  if (field === FieldType.DAY) return getDayName(value);
  if (field === FieldType.MONTH)
    return getMonthName(value instanceof Date ? String(value.getMonth() + 1) : value);
  return translate('editTaskScreen.dateSelectLabel', { selected: formatLayout(value, 'MMMM D, YYYY') });
}

interface Props extends Pick<RecordingProps, 'fsClass'> {
  field: FieldType;
  selected?: Value | null;
  label?: string;
  handleOnSelect: (value: Value | null, field: FieldType) => void;
}

/** iOS has no date dialog, so its pickers are shown in a sheet. */
function showPickerSheet({ field, label, handleOnSelect }: Props, start: Value): void {
  // Holds the picker's latest value until Done sends it, so closing the sheet in another way
  // reports nothing from here. It begins at start, so Done without touching the picker chooses the
  // value shown, which for a date field never filled in is today.
  let working = start;
  BottomSheetService.showBottomSheet({
    header: {
      title: label || translate('select'),
      left: { label: translate('reset'), action: () => handleOnSelect(null, field) },
      right: { label: translate('done'), isImmediate: true, action: () => handleOnSelect(working, field) },
    },
    // The type of start decides on the picker, and field only tells months from weekdays.
    renderContent: () =>
      start instanceof Date ? (
        <DateTimePicker
          minuteInterval={5}
          mode="date"
          onValueChange={(_event, date) => (working = date)}
          selected={start}
        />
      ) : (
        <DayOrMonthPicker
          isMonth={field === FieldType.MONTH}
          onValueChange={(value) => (working = value)}
          selected={start}
        />
      ),
  });
}

/** A field that picks a calendar date, a weekday or a month. */
export default function DateSelect(props: Props) {
  const { field, selected, label, fsClass } = props;
  const [isDialogVisible, setIsDialogVisible] = useState(false);
  // The text '0' counts as no choice, just like null and an empty text, because weekdays and
  // months are numbered from 1.
  const value = selected && selected !== '0' ? selected : null;
  // After the field is cleared, the picker opens where it was left.
  const [lastChoice, setLastChoice] = useState(value);
  // The present value goes first, then the last choice, then a default: now for a date, '1' for a
  // weekday or month. A month field without either therefore opens at January.
  const start = value ?? lastChoice ?? (field === FieldType.DATE ? new Date() : '1');
  const handleOnSelect = (choice: Value | null) => {
    setLastChoice(choice);
    props.handleOnSelect(choice, field);
  };
  const text = value ? renderLabel(field, value) : '';

  const openDateTimePicker = () => {
    Keyboard.dismiss();
    if (isIOS()) showPickerSheet({ ...props, handleOnSelect }, start);
    else setIsDialogVisible(true);
  };

  return (
    <>
      <Pressable
        accessibilityLabel={[label, text].filter(Boolean).join(', ')}
        fsClass={fsClass}
        fsTagName="open-date-time-picker-touchable"
        onPress={openDateTimePicker}
        type="opacity"
      >
        <SelectContainer>
          <SelectHeader isFocused={Boolean(value)}>{label}</SelectHeader>
          <SelectText fsClass={fsClass}>{text || ' '}</SelectText>
          <SelectChevron />
        </SelectContainer>
      </Pressable>
      {isDialogVisible && start instanceof Date && (
        <DateTimePicker
          mode="date"
          onValueChange={({ nativeEvent }, date) => {
            // The dialog is hidden whatever the event was. An event without a timestamp carries no
            // choice, so the value stays as it is.
            setIsDialogVisible(false);
            if (nativeEvent.timestamp !== undefined) handleOnSelect(date);
          }}
          selected={start}
        />
      )}
    </>
  );
}

const DAY_FORMAT = 'YYYY-MM-DD';

function readDay(text?: string | null): Date | null {
  // Only the leading day is read, and dayjs takes a bare day as local midnight.
  // '1990-05-17T12:00:00.000Z' becomes 17 May in the user's own zone; parsing the full text could
  // shift the day in zones far from UTC. A missing or differently formed text ends as null through
  // the invalid dayjs(null).
  const day = dayjs(/^\d{4}-\d{2}-\d{2}/.exec(text ?? '')?.[0] ?? null);
  return day.isValid() ? day.toDate() : null;
}

/** At noon UTC the chosen day reads back as the same day in every time zone. */
const writeDay = (date: Value | null): string | null =>
  date instanceof Date ? `${dayjs(date).format(DAY_FORMAT)}T12:00:00.000Z` : null;

/**
 * Clearing writes null directly, and Reset in the sheet arrives at the same null through writeDay.
 */
export const ContactDetailsDateInput = (props: FieldProps<string | null>) => (
  <Clearable {...props} onClear={() => props.handleOnUpdate(null)}>
    <DateSelect
      field={FieldType.DATE}
      fsClass={FullStoryClasses.MASK}
      handleOnSelect={(date) => props.handleOnUpdate(writeDay(date))}
      label={props.label}
      selected={readDay(props.value)}
    />
  </Clearable>
);
