/*
 * Joins the invitation tab and the agenda tab under one header, and holds the two values that tie
 * them together: the selected date and the tab index. The calendar sheet sets the date, which
 * reaches the agenda through the props of its tab. The index decides which buttons the header
 * shows and which menu the overflow button opens. On focus, the explainer opens unless the store
 * says that the appointments have been used.
 */
import { useFocusEffect, useNavigationState, useRoute } from '@react-navigation/native';
import { useCallback, useMemo, useState } from 'react';
import { Analytics } from '../analytics/Analytics';
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import { eventName } from '../analytics/eventName';
import { BottomSheetService } from '../components/overlays/BottomSheetService';
import type { SegmentButton } from '../components/SegmentButtons.component';
import TabBar, { type Tab } from '../components/TabBar.component';
import { isIOS } from '../device/appInfo';
import { translate } from '../i18n/translate';
import GlobalFab from '../navigation/fab/GlobalFab.component';
import { NavigationShortcuts } from '../navigation/NavigationShortcuts';
import { useHeaderActions } from '../navigation/useHeaderActions';
import { dispatch, getState } from '../state/access';
import { AppActions } from '../state/AppActions';
import { AppointmentListContainer } from './agenda/AppointmentList.container';
import { CalendarSheet } from './agenda/CalendarSheet.component';
import { isSameDay } from './calendar/calendarGrid';
import { showInviteMenu, showScheduleMenu } from './appointmentsMenu';
import { InviteContainer } from './invite/AppointmentInvite.container';

/**
 * Position of the agenda in the tabs array below; it has to change with their order.
 */
const SCHEDULE_TAB = 1;

/**
 * Reads the store when called, so it needs no dependencies and can stay outside the component.
 * useFocusEffect would run again for a function that is new on each render.
 */
function showExplainerOnce(): void {
  if (getState().app.isAppointmentsUsed) return;
  NavigationShortcuts.showAppointmentsFTU();
  dispatch(AppActions.setAppointmentsFTU());
}

/** The appointments screen: invitations and the agenda, side by side. */
export function AppointmentsContainer() {
  // Undefined stands for today, whichever day that is, so a screen left open past midnight moves
  // on to the new day.
  const [selectedDate, setSelectedDate] = useState<Date>();
  const [tabIndex, setTabIndex] = useState(0);
  const { key } = useRoute();
  // An account without the tab opens the screen above the More hub.
  const canGoBack = useNavigationState(({ routes }) => routes[0].key !== key);
  // Not while another screen lies over this one, such as the support page that a tip has opened.
  useFocusEffect(showExplainerOnce);

  // The sheet's content closes over the selection, hence the dependency: without it, the sheet
  // would open on an earlier choice.
  const showCalendar = useCallback(() => {
    BottomSheetService.showBottomSheet({
      renderContent: ({ closeBottomSheet }) => (
        <CalendarSheet
          closeBottomSheet={closeBottomSheet}
          // Today needs no selection: the agenda follows the day.
          onSelect={(date) => setSelectedDate(isSameDay(date, new Date()) ? undefined : date)}
          selectedDate={selectedDate}
        />
      ),
    });
    Analytics.trackClick(eventName(AnalyticsEvents.APPOINTMENTS, AnalyticsEvents.CALENDAR));
  }, [selectedDate]);

  const isSchedule = tabIndex === SCHEDULE_TAB;
  // On iOS the calendar button moves to the left, but only where the screen is the first route.
  // There the schedule tab has the calendar at the left and the overflow at the right; on Android
  // both are at the right.
  const hasCalendarAtLeft = isSchedule && isIOS() && !canGoBack;
  const rightButtons = useMemo(() => {
    // Has no trackId because showCalendar reports the click itself, which also covers its use as
    // the left action.
    const calendar: SegmentButton = {
      iconName: 'appointment',
      accessibilityLabel: translate('appointments.calendar'),
      onPress: showCalendar,
    };
    const overflow: SegmentButton = {
      iconName: 'more_vertical',
      onPress: isSchedule ? showScheduleMenu : showInviteMenu,
      trackId: AnalyticsEvents.APPOINTMENTS_OVERFLOW,
    };
    return isSchedule && !hasCalendarAtLeft ? [calendar, overflow] : [overflow];
  }, [hasCalendarAtLeft, isSchedule, showCalendar]);
  useHeaderActions({
    canGoBack,
    leftAction: hasCalendarAtLeft ? showCalendar : undefined,
    leftIcon: hasCalendarAtLeft ? 'appointment' : undefined,
    rightButtons,
  });

  // Rebuilt only for another date, so a tab switch hands TabBar the same array.
  const tabs = useMemo(
    () =>
      [
        { key: 'invite', title: translate('appointments.invite'), component: InviteContainer },
        {
          key: 'schedule',
          title: translate('appointments.mySchedule'),
          component: AppointmentListContainer,
          props: { selectedDate },
        },
      ] as Tab[],
    [selectedDate],
  );
  return (
    <>
      <TabBar
        hideCount
        onIndexChange={setTabIndex}
        shouldDisableLazyLoad
        tabs={tabs}
        trackSource={AnalyticsEvents.APPOINTMENTS}
      />
      <GlobalFab trackMeta={{ source: AnalyticsEvents.APPOINTMENTS }} usedIn={AnalyticsEvents.APPOINTMENTS} />
    </>
  );
}
