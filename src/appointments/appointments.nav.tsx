import type { TextKey } from '../i18n/translate';
import { translate } from '../i18n/translate';
import { BookAppointmentHeader } from '../navigation/headers/Header.component';
import { PlaceholderScreen } from '../navigation/Placeholder.screen';
import { Modals, RouteNames, type RouteName } from '../navigation/routes';
import {
  backArrow,
  coloredHeader,
  modalEntry,
  stackEntry,
  textButton,
  type DescribeModal,
  type HeaderParams,
} from '../navigation/screenEntry.component';
import { colors } from '../theme/DesignSystem';

interface Params extends HeaderParams {
  onRightPress?: () => void;
}

const booking = (name: RouteName, title: TextKey, describe: DescribeModal<Params>) =>
  modalEntry<Params>(
    name,
    () => PlaceholderScreen,
    (params) => ({
      left: backArrow(),
      slide: 'fromRight',
      noSwipe: true,
      ...describe(params),
      options: {
        headerTitle: () => (
          <BookAppointmentHeader
            subtitle={describe(params).title ?? params.subtitle}
            title={translate(title)}
          />
        ),
      },
    }),
  );

export const AppointmentsFTUModal = modalEntry(
  Modals.APPOINTMENTS_FTU,
  () => PlaceholderScreen,
  () => ({
    right: { type: 'icon', name: 'clear', backType: 'back' },
    options: coloredHeader(colors.colorOffWhite),
  }),
);

export const BookAppointmentModal = booking(
  Modals.BOOK_APPOINTMENT,
  'appointments.selectDateAndTime',
  () => ({}),
);

export const BookContactModal = booking(
  Modals.APPOINTMENTS_BOOK_CONTACT,
  'appointments.agenda.book.select.contact',
  () => ({
    title: translate('bookNow'),
  }),
);

export const BookTypeModal = booking(
  Modals.APPOINTMENTS_BOOK_TYPE,
  'appointments.agenda.book.select.bookingLink',
  ({ onRightPress, disabled }) => ({
    right: textButton(translate('next'), { onPress: onRightPress, disabled }),
  }),
);

export const AppointmentsEntry = stackEntry(
  RouteNames.APPOINTMENTS,
  () => PlaceholderScreen,
  'tabBar.appointments',
);
export const AppointmentsDetailEntry = stackEntry(RouteNames.APPOINTMENTS_DETAIL, () => PlaceholderScreen);
export const ContactAppointmentsEntry = stackEntry(RouteNames.CONTACT_APPOINTMENTS, () => PlaceholderScreen);
export const ContactAppointmentDetailsEntry = stackEntry(
  RouteNames.CONTACT_APPOINTMENT_DETAILS,
  () => PlaceholderScreen,
);
