/*
 * Shows and edits the weekly business hours of the line. `useSchedule` reads them from the store
 * in local time and gives the screen one `save` function, which converts segments back to UTC and
 * dispatches them. The type sheet, the day list and the time rows all end in that function, and
 * the screen then follows the store. The one piece of local state marks a custom schedule that has
 * no day yet.
 */
import { useState } from 'react';
import { AnalyticsEvents } from '../../../analytics/AnalyticsEvents';
import Divider from '../../../components/Divider.component';
import { createRenderList } from '../../../components/inputs/Select.component';
import type { SelectOption } from '../../../components/inputs/SelectOption';
import ListItem from '../../../components/listItem/ListItem.component';
import { TrailingChevron } from '../../../components/listItem/ListItemParts';
import { BottomSheetService } from '../../../components/overlays/BottomSheetService';
import Page from '../../../components/Page.component';
import { Row } from '../../../components/RowOrColumn.component';
import { translate, translateNode } from '../../../i18n/translate';
import { dispatch } from '../../../state/access';
import type { BusinessHoursSegment } from '../../../state/sessionTypes';
import { Typography } from '../../../theme/Typography';
import { usePhoneAccount } from '../../phoneAccountSelectors';
import { switchAutoReply, useAutoReply } from '../autoReplies/autoReplies';
import { AutoReplyCard } from '../autoReplies/AutoReplyCard.component';
import { SnoozeActions } from '../snooze/SnoozeActions';
import {
  DEFAULT_TIMES,
  sameTimeSegments,
  SCHEDULE_TYPES,
  scheduleOf,
  segmentsFor,
  segmentToMyTimeZone,
  withDay,
  type ScheduleType,
} from './businessHours';
import { CustomSnooze } from './CustomSnooze.component';
import { HoursDescription } from './HoursDescription.component';
import { StartEndTimePicker } from './StartEndTimePicker.component';

/**
 * Keys of the tracked names in `AnalyticsEvents`. "off" has no entry because `typeOption` gives it
 * a track ID of its own.
 */
const TYPE_NAMES = { daily: 'DAILY', weekdays: 'WEEKDAYS', custom: 'CUSTOM' } as const;

/**
 * Choosing "off" is tracked with a source, while the other three types share one track ID and
 * differ in the `type` of their metadata.
 */
function typeOption(type: ScheduleType): SelectOption {
  const { AVAILABILITY_SCHEDULE, OFF, SET } = AnalyticsEvents;
  const tracking =
    type === 'off'
      ? { trackId: `${AVAILABILITY_SCHEDULE} ${OFF}`, trackMeta: { source: AVAILABILITY_SCHEDULE } }
      : {
          trackId: `${AVAILABILITY_SCHEDULE} ${SET}`,
          trackMeta: { type: AnalyticsEvents[TYPE_NAMES[type]] },
        };
  return { ...tracking, value: type, label: translate(`moreScreen.scheduledSnooze.options.${type}`) };
}

/** The line's schedule as the store has it, so that a change that the service refuses disappears again. */
function useSchedule() {
  // These segments are in local time, so whatever is derived from them has to pass through the
  // conversion in `save`.
  const stored = scheduleOf(usePhoneAccount()?.details);
  // A schedule without a day is never sent, so it exists on this screen only, and only while the line has no hours.
  const [isEmptyCustom, setIsEmptyCustom] = useState(false);
  // The local flag wins over the store; otherwise choosing "custom" on a line without hours would
  // leave the old type on the screen.
  const schedule = isEmptyCustom ? { type: 'custom' as const, segments: [] } : stored;

  // `changedDay` is passed for a change to a single day of a custom schedule; the other callers
  // omit it.
  const save = (type: ScheduleType, segments: BusinessHoursSegment[], changedDay?: number) => {
    // Set before the early return, so that leaving an empty custom schedule for "off" also clears
    // the flag. With nothing stored, choosing "custom" gives 0 + 0 and sets it; adding Monday
    // gives 1 + 0 and clears it. With one day stored, switching that day off gives 0 + 1: the flag
    // stays clear, nothing is sent and the stored day remains.
    setIsEmptyCustom(type === 'custom' && segments.length + stored.segments.length === 0);
    if (segments.length === 0) return;
    dispatch(
      SnoozeActions.updateBusinessHoursSettings(
        segments.map((segment) => segmentToMyTimeZone(segment, true)),
        type,
        changedDay,
      ),
    );
  };
  // The new type starts from the stored hours: if the first segment is Monday 09:00 to 17:00,
  // "daily" yields seven days with those times, while "custom" takes the stored segments as they
  // are.
  const setType = (type: ScheduleType) => {
    // Compared with the type on the screen, not the stored one. An empty custom schedule over a
    // stored "off" can therefore still be switched back to "off".
    if (type === schedule.type) return;
    // "off" keeps the hours that the screen showed.
    save(type, segmentsFor(type === 'off' ? stored.type : type, stored.segments));
  };
  return { ...schedule, save, setType };
}

/** Business hours: the kind of schedule, its hours and its auto-reply. Every change is sent at once. */
export function ScheduledSnoozeScreen() {
  const { type, segments, save, setType } = useSchedule();
  const reply = useAutoReply('nightlySnooze');

  const chooseType = () =>
    BottomSheetService.showBottomSheet({
      renderContent: createRenderList({
        options: SCHEDULE_TYPES.map(typeOption),
        checkSelected: (value) => value === type,
        onSelect: ({ value }, closeBottomSheet) => {
          // The cast holds because the options are built from `SCHEDULE_TYPES`.
          setType(value as ScheduleType);
          closeBottomSheet();
        },
      }),
    });

  // Daily and weekday schedules have equal times on each day, so the first segment stands for all
  // of them, and the default times appear if there is none. With "off", neither hours nor
  // auto-reply are shown.
  return (
    <Page isScrollView>
      <HoursDescription texts={translateNode('settingsBusinessLine.businessHours.description')} />
      <ListItem
        description={translate(`moreScreen.scheduledSnooze.optionDescriptions.${type}`)}
        onPress={chooseType}
        title={translate('settingsBusinessLine.businessHours.title')}
        trailing={<TrailingChevron />}
      />
      {type === 'weekdays' && (
        <Row padding="0 s4 s3 s4">
          <Typography.caption type="subtle">
            {translate('moreScreen.scheduledSnooze.weekdayNote')}
          </Typography.caption>
        </Row>
      )}
      <Divider />
      {type === 'custom' && (
        <CustomSnooze
          onDayChange={(day, times) => save(type, withDay(segments, day, times), day)}
          segments={segments}
        />
      )}
      {(type === 'daily' || type === 'weekdays') && (
        <StartEndTimePicker
          onChange={(times) => save(type, sameTimeSegments(type, times))}
          times={segments[0] ?? DEFAULT_TIMES}
        />
      )}
      {type !== 'off' && (
        <>
          <Divider />
          <AutoReplyCard
            {...reply}
            onToggle={(isOn) => switchAutoReply('nightlySnooze', isOn)}
            type="nightlySnooze"
          />
        </>
      )}
    </Page>
  );
}
