/*
 * Lists appointment types in a bottom sheet and hands the link of the pressed one to the caller.
 */
import { Keyboard } from 'react-native';
import { trimUserName } from '../appointments/appointmentHelpers';
import { BottomSheetService } from '../components/overlays/BottomSheetService';
import type { AppointmentType } from '../database/models/AppointmentType';
import { translate } from '../i18n/translate';

/** Offers the booking link of each appointment type. `insert` gets the whole address. */
export function showBookingLinks(types: readonly AppointmentType[], insert: (link: string) => void): void {
  // A type without a duration is labelled with 0, and one without a link gets an empty one.
  const items = types.map(({ bookingLink, durationMinutes, title }) => ({
    label: translate('appointments.linkHeader', {
      title: trimUserName(title),
      durationMinutes: durationMinutes ?? 0,
    }),
    value: translate('appointments.linkMessage', { bookingLink: bookingLink ?? '' }),
  }));
  Keyboard.dismiss();
  BottomSheetService.showBottomSheet({
    actionList: {
      items,
      iconName: 'link',
      largeHeader: true,
      // `value` is the translated message around the link, so that text has to begin with the
      // host.
      onPress: ({ value }) => insert(`https://${value}`),
    },
  });
}
