/*
 * Describes the appointment screens and modals to the navigator: a route name, a function that
 * returns the component, and the header. The booking steps share one builder and the two detail
 * routes another, so a change there reaches all of them. Headers are computed from route
 * parameters, through which titles, buttons and actions reach them.
 */
import type { IconName } from '../components/iconGlyphMap';
import type { SegmentButton } from '../components/SegmentButtons.component';
import type { TextKey } from '../i18n/translate';
import { translate } from '../i18n/translate';
import { BookAppointmentHeader, displayNameHeader, HeaderEdge } from '../navigation/headers/Header.component';
import HeaderButton from '../navigation/headers/HeaderButton.component';
import { searchHeader } from '../navigation/headers/searchHeader.component';
import { Modals, RouteNames, type RouteName } from '../navigation/routes';
import {
  backArrow,
  coloredHeader,
  modalEntry,
  paramOptions,
  textButton,
  type DescribeModal,
  type HeaderParams,
  type ScreenEntry,
} from '../navigation/screenEntry.component';
import { colors } from '../theme/DesignSystem';
import { AppointmentFTUContainer } from './AppointmentFTU.screen';
import { AppointmentsContainer } from './Appointments.container';
import { ConnectedBookAppointment } from './booking/BookAppointment.container';
import { ConnectedBookContact } from './booking/BookContact.container';
import { ConnectedBookType } from './booking/BookType.container';
import { ConnectedAppointmentsList } from './contact/AppointmentsList.container';
import { ConnectedAppointmentDetail } from './details/AppointmentDetails.container';

const AT_END = { justifyContent: 'flex-end' } as const;

/**
 * The press handler is used by the step that selects a type, for its button on the right.
 */
interface Params extends HeaderParams {
  onRightPress?: () => void;
}

/**
 * Builds one step of the booking flow. The step's description is spread over the defaults, so it
 * can replace the back arrow, the slide or the swipe setting. The options come after it and would
 * overwrite any that a step returns.
 */
const booking = (
  name: RouteName,
  getComponent: ScreenEntry['getComponent'],
  title: TextKey,
  describe: DescribeModal<Params>,
) =>
  modalEntry<Params>(name, getComponent, (params) => ({
    left: backArrow(),
    slide: 'fromRight',
    noSwipe: true,
    ...describe(params),
    options: {
      // A title from the step's description is shown as the subtitle, ahead of the one in the
      // parameters. The main title comes from the translation key.
      headerTitle: () => (
        <BookAppointmentHeader
          subtitle={describe(params).title ?? params.subtitle}
          title={translate(title)}
        />
      ),
    },
  }));

/**
 * The label is translated inside the function, when the header is described, and not once as the
 * module loads.
 */
export const AppointmentsFTUModal = modalEntry(
  Modals.APPOINTMENTS_FTU,
  () => AppointmentFTUContainer,
  () => ({
    right: { type: 'icon', name: 'clear', backType: 'back', accessibilityLabel: translate('close') },
    options: coloredHeader(colors.colorOffWhite),
  }),
);

/**
 * Adds nothing of its own, so its subtitle is whatever the parameters carry.
 */
export const BookAppointmentModal = booking(
  Modals.BOOK_APPOINTMENT,
  () => ConnectedBookAppointment,
  'appointments.selectDateAndTime',
  () => ({}),
);

/**
 * Its fixed title takes the subtitle's place, so a subtitle in the parameters has no effect here.
 */
export const BookContactModal = booking(
  Modals.APPOINTMENTS_BOOK_CONTACT,
  () => ConnectedBookContact,
  'appointments.agenda.book.select.contact',
  () => ({
    title: translate('bookNow'),
  }),
);

/**
 * The button starts disabled: a missing flag counts as true, and only an explicit false enables
 * it.
 */
export const BookTypeModal = booking(
  Modals.APPOINTMENTS_BOOK_TYPE,
  () => ConnectedBookType,
  'appointments.agenda.book.select.bookingLink',
  ({ onRightPress, disabled }) => ({
    right: textButton(translate('next'), { onPress: onRightPress, disabled: disabled ?? true }),
  }),
);

/**
 * The left action and icon matter only if the tab can't go back.
 */
interface TabParams {
  canGoBack?: boolean;
  leftAction?: () => void;
  leftIcon?: IconName;
  rightButtons?: SegmentButton[];
}

export const AppointmentsEntry: ScreenEntry = {
  name: RouteNames.APPOINTMENTS,
  // The function reads the imported component when it is called, not while the modules are still
  // loading.
  getComponent: () => AppointmentsContainer,
  options: paramOptions<TabParams>(({ canGoBack, leftAction, leftIcon, rightButtons }) => {
    const title = translate('appointments.title');
    // With a way back, the header is a plain title with buttons at its end. The left action and
    // icon are ignored, and the search header isn't used.
    if (canGoBack) return { title, headerRight: () => <HeaderEdge buttons={rightButtons} style={AT_END} /> };
    // Without an icon this stays undefined, so no button type is passed on.
    const leftButtonType = leftIcon && 'icon';
    return {
      title,
      ...searchHeader({
        iconName: leftIcon,
        leftAction,
        leftButtonType,
        rightButtons,
        shouldShowTitle: true,
        title,
      }),
    };
  }),
};

/**
 * Both detail routes show the same component with the same header and differ only in name. The
 * buttons come from the parameters and are undefined until some are set.
 */
const detailsEntry = (name: RouteName): ScreenEntry => ({
  name,
  getComponent: () => ConnectedAppointmentDetail,
  options: paramOptions<{ buttons?: SegmentButton[] }>(({ buttons }) => ({
    title: translate('appointments.details'),
    headerTitleAllowFontScaling: false,
    // Reuses the back arrow of the booking modals as the properties of an ordinary header button.
    headerLeft: () => <HeaderButton position="left" {...backArrow()} />,
    headerRight: () => <HeaderEdge buttons={buttons} style={AT_END} />,
  })),
});

export const AppointmentsDetailEntry = detailsEntry(RouteNames.APPOINTMENTS_DETAIL);
export const ContactAppointmentDetailsEntry = detailsEntry(RouteNames.CONTACT_APPOINTMENT_DETAILS);

/**
 * The contact's name is taken from the parameters, so whoever opens this route has to pass it for
 * the header to show it.
 */
export const ContactAppointmentsEntry: ScreenEntry = {
  name: RouteNames.CONTACT_APPOINTMENTS,
  getComponent: () => ConnectedAppointmentsList,
  options: paramOptions<{ displayName?: string }>(({ displayName }) =>
    displayNameHeader({ displayName, title: translate('appointments.header') }),
  ),
};
