/*
 * Supplies the invitation screen with the appointment types and opens a bottom sheet for the one
 * that is chosen. The list comes from a hook, while a fetch is dispatched separately on mount.
 */
import { useEffect } from 'react';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { BottomSheetService } from '../../components/overlays/BottomSheetService';
import type { AppointmentType } from '../../database/models/AppointmentType';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { dispatch } from '../../state/access';
import { useAppointmentTypes } from '../appointmentQueries';
import { AppointmentsActions } from '../AppointmentsActions';
import { AppointmentInviteScreen } from './AppointmentInvite.screen';
import { AppointmentInviteBottomSheet } from './AppointmentInviteBottomSheet.component';

/**
 * Defined outside the component, as it needs nothing from it, so the screen receives the same
 * function on every render.
 */
const showInvite = (appointmentType: AppointmentType) =>
  BottomSheetService.showBottomSheet({
    renderContent: ({ closeBottomSheet }) => (
      <AppointmentInviteBottomSheet appointmentType={appointmentType} closeBottomSheet={closeBottomSheet} />
    ),
  });

const shareFeedback = () => NavigationShortcuts.showFeedbackForm({ reason: AnalyticsEvents.APPOINTMENTS });

export function InviteContainer() {
  const appointmentTypes = useAppointmentTypes();
  // The empty dependency list requests the types once per mount, not on every render. The result
  // is not read here.
  useEffect(() => {
    dispatch(AppointmentsActions.fetchTypes());
  }, []);
  return (
    <AppointmentInviteScreen
      appointmentTypes={appointmentTypes}
      shareFeedback={shareFeedback}
      showInvite={showInvite}
    />
  );
}
