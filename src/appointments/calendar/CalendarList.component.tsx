/*
 * Shows a range of months as a horizontal strip with one page per month, and keeps three things in
 * step: the selected date, the page shown and the scroll position. Moves made by code go from
 * `page` through an effect to the strip, while swipes go from the scroll position through
 * `watchScroll` and `rest` back to `page`. `silentIndex` links the two directions, so that a move
 * which the parent needs no word of is not reported as a month change.
 */
import { useEffect, useMemo, useRef, useState } from 'react';
import {
  FlatList,
  StyleSheet,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import Icon from '../../components/Icon.component';
import Pressable from '../../components/Pressable.component';
import { formatLayout } from '../../formatting/dateLocales';
import { useAppWindow } from '../../host/useAppWindow';
import { translate } from '../../i18n/translate';
import { colors, spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { capitalize } from '../../utils/capitalize';
import { Calendar } from './Calendar.component';
import { buildMonths, isSameMonth, type CalendarMonth, type DayType } from './calendarGrid';

/**
 * The same for each page, though a month takes four to six weeks, so that paging does not move
 * what is below the strip.
 */
const PAGE_HEIGHT = 320;
/** Browsers report no scroll end, so the strip counts as settled after this long on one page. */
const REST_MS = 120;
/** How far the strip may be from a page's edge, in points, and still count as on that page. */
const PAGE_TOLERANCE = 2;

interface Props {
  currentDate?: Date;
  /** The month to open on while no date is selected. */
  startMonth?: Date;
  /**
   * Counted in months from the current one: 0 back and 3 ahead give four pages.
   */
  previousScrollRange?: number;
  futureScrollRange?: number;
  /** If given, all other days are unavailable. */
  availableDates?: Date[];
  markedDates?: Date[];
  areCalendarNavIconsVisible?: boolean;
  initialNumToRender?: number;
  trackSource?: string;
  /** Every day is reported, whatever its type. `isToday` is true only for the Today link. */
  onDayPress?: (date: Date, type: DayType, isToday: boolean) => void;
  /** Not called when the strip only follows `currentDate` or a pressed day. */
  onMonthChange?: (month: Date) => void;
  style?: StyleProp<ViewStyle>;
}

/**
 * Some languages write month names in lower case, but here the name starts a heading.
 */
const formatMonth = (date: Date): string => capitalize(formatLayout(date, 'MMMM YYYY'));

function MonthControls({ onStep, onToday }: { onStep: (months: number) => void; onToday: () => void }) {
  const chevron = (name: 'chevron_left' | 'chevron_right', label: string, months: number) => (
    <Pressable
      accessibilityLabel={label}
      onPress={() => onStep(months)}
      style={styles.control}
      type="opacity"
    >
      <Icon color={colors.colorLink} name={name} size={12} />
    </Pressable>
  );
  return (
    <View style={styles.controls}>
      <Pressable onPress={onToday} style={styles.control} type="opacity">
        <Typography.body2 type="link">{translate('today')}</Typography.body2>
      </Pressable>
      {chevron('chevron_left', translate('appointments.previousMonth'), -1)}
      {chevron('chevron_right', translate('appointments.nextMonth'), 1)}
    </View>
  );
}

/** A range of months, one a page. */
export function CalendarList(props: Props) {
  const { availableDates, currentDate, markedDates, previousScrollRange = 0, futureScrollRange = 3 } = props;
  // One width serves the page style, the item layout and the scroll arithmetic; if they differed,
  // pages would be taken for unsettled or for their neighbors.
  const pageWidth = useAppWindow().width - 2 * spacing.s2;
  const months = useMemo(
    () => buildMonths(previousScrollRange, futureScrollRange, availableDates, markedDates),
    [previousScrollRange, futureScrollRange, availableDates, markedDates],
  );
  // Gives -1 without a date or for a month outside the range, and the callers check for that.
  const indexOf = (date?: Date) => months.findIndex((month) => date && isSameMonth(month.date, date));

  // Kept from the first render, because it is only the opening position. A date outside the range
  // opens the first page.
  const [firstIndex] = useState(() => Math.max(0, indexOf(currentDate ?? props.startMonth)));
  // `jump` and `slide` move the strip to the page, `stay` follows a swipe that has brought it there.
  const [page, setPage] = useState<{ index: number; move: 'jump' | 'slide' | 'stay'; isReported?: boolean }>({
    index: firstIndex,
    move: 'stay',
  });
  const [followedDate, setFollowedDate] = useState(currentDate);
  // State is set during rendering, so React renders again before showing the old page. Storing the
  // date first ends the repetition. Dates are compared by identity, but a new object for the same
  // month leaves the page alone.
  if (currentDate !== followedDate) {
    setFollowedDate(currentDate);
    const index = indexOf(currentDate);
    if (index >= 0 && index !== page.index) setPage({ index, move: 'jump' });
  }

  const strip = useRef<FlatList<CalendarMonth>>(null);
  // The page whose next settling is not reported. It starts as the opening page, as the initial
  // positioning may cause a scroll event too.
  const silentIndex = useRef<number | null>(firstIndex);
  useEffect(() => {
    if (page.move === 'stay') return;
    // A slide from the arrows or the Today link clears the mark, so `rest` reports the month on
    // arrival.
    silentIndex.current = page.isReported ? null : page.index;
    strip.current?.scrollToIndex({ index: page.index, animated: page.move === 'slide' });
  }, [page]);

  const restTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(restTimer.current), []);
  const rest = (index: number) => {
    const isSilent = index === silentIndex.current;
    // The mark holds for one settling only; a later swipe back to that page is reported.
    silentIndex.current = null;
    if (isSilent || !months[index]) return;
    setPage({ index, move: 'stay' });
    // Passes a copy, so that a parent changing the date cannot alter the memoized months.
    props.onMonthChange?.(new Date(months[index].date));
  };
  const watchScroll = ({ nativeEvent: { contentOffset } }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const index = Math.round(contentOffset.x / pageWidth);
    // Cleared before the distance check. Otherwise a timer started while crossing a page would
    // fire in the middle of the scroll.
    clearTimeout(restTimer.current);
    // With pages 360 wide, an offset of 719 is 1 from page 2 and starts the timer, while 700 is 20
    // away and does not.
    if (Math.abs(contentOffset.x - index * pageWidth) > PAGE_TOLERANCE) return;
    restTimer.current = setTimeout(() => rest(index), REST_MS);
  };

  const slideTo = (index: number, isReported: boolean) => {
    // Also stops the arrows at both ends of the range, where `months[index]` is undefined.
    if (months[index] && index !== page.index) setPage({ index, move: 'slide', isReported });
  };
  const pressDay = (date: Date, type: DayType) => {
    // The slide is silent because the parent learns of the press itself. For a month outside the
    // range the page stays, but the press is still reported.
    if (type === 'otherMonth') slideTo(indexOf(date), false);
    props.onDayPress?.(date, type, false);
  };
  const pressToday = () => {
    // Carries the present time, whereas the days of the grid are local midnights.
    const today = new Date();
    slideTo(indexOf(today), true);
    props.onDayPress?.(today, 'today', true);
  };

  // Goes to each page, so the days of a neighboring month stay `otherMonth` during a swipe and
  // change type once it settles. An arrow or the Today link changes them as the slide starts.
  const visibleMonth = months[page.index].date;
  // `getItemLayout` lets `scrollToIndex` reach pages that are not rendered yet. `windowSize` keeps
  // about one page on either side, and those are hidden from screen readers.
  return (
    <View style={[styles.calendar, { width: pageWidth }]}>
      <View style={[styles.header, props.areCalendarNavIconsVisible && styles.spread]}>
        <Typography.body1 accessibilityRole="header" strong>
          {formatMonth(visibleMonth)}
        </Typography.body1>
        {props.areCalendarNavIconsVisible && (
          <MonthControls onStep={(step) => slideTo(page.index + step, true)} onToday={pressToday} />
        )}
      </View>
      <FlatList
        data={months}
        disableIntervalMomentum
        getItemLayout={(_, index) => ({ index, length: pageWidth, offset: index * pageWidth })}
        horizontal
        initialNumToRender={props.initialNumToRender ?? 1}
        initialScrollIndex={firstIndex}
        keyExtractor={({ date }) => date.toISOString()}
        onScroll={watchScroll}
        pagingEnabled
        ref={strip}
        renderItem={({ item, index }) => (
          <View aria-hidden={index !== page.index}>
            <Calendar
              availableDates={item.availableDates}
              currentDate={currentDate}
              markedDates={item.markedDates}
              monthToRender={item.date}
              onDayPress={pressDay}
              style={{ width: pageWidth, height: PAGE_HEIGHT }}
              trackSource={props.trackSource}
              visibleMonth={visibleMonth}
            />
          </View>
        )}
        scrollEventThrottle={16}
        showsHorizontalScrollIndicator={false}
        style={[styles.strip, props.style]}
        testID="calendar-months"
        windowSize={3}
      />
    </View>
  );
}

/**
 * A scroll view grows to fill its parent by default; `flexGrow: 0` holds the strip to its height.
 */
const styles = StyleSheet.create({
  calendar: { alignSelf: 'center' },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', height: 44 },
  spread: { justifyContent: 'space-between', paddingLeft: spacing.s2 },
  controls: { flexDirection: 'row', alignItems: 'center' },
  control: { padding: spacing.s2 },
  strip: { flexGrow: 0, height: PAGE_HEIGHT },
});
