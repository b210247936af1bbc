/*
 * Feeds the stored appointment types to the floating button and opens the sheet of actions on a
 * press. Rows pass from the database query through a filter for repeated ids into the component,
 * which hands them on to the sheet.
 */
import { withObservables } from '@nozbe/watermelondb/react';
import { map } from 'rxjs';
import { BottomSheetService } from '../../components/overlays/BottomSheetService';
import { getCollection } from '../../database/recordHelpers';
import { APPOINTMENT_TYPE_TABLE_NAME } from '../../database/tables/AppointmentType';
import { FloatingActionButton } from './FloatingActionButton.component';
import { GlobalFabBottomSheet } from './GlobalFabBottomSheet.component';

interface AppointmentTypeRow {
  appointmentTypeId: string;
}

interface Props {
  appointmentTypes: readonly AppointmentTypeRow[];
  /** The button's position. */
  trackMeta?: Record<string, unknown>;
  /** Accepted but ignored. */
  usedIn?: string;
}

/** The floating button of the tab roots, with the most common actions. */
export function GlobalFabComponent({ appointmentTypes, trackMeta }: Props) {
  const openSheet = () =>
    BottomSheetService.showBottomSheet({
      renderContent: ({ closeBottomSheet }) => (
        <GlobalFabBottomSheet appointmentTypes={appointmentTypes} closeBottomSheet={closeBottomSheet} />
      ),
    });
  return <FloatingActionButton onPress={openSheet} trackMeta={trackMeta} />;
}

/**
 * Keeps the first row of each id, in order. Set.add returns the set, which is truthy, so a new id
 * passes and is remembered in one step: ids 4, 7, 4 leave the rows of 4 and 7.
 */
function firstOfEachType(rows: readonly AppointmentTypeRow[]): AppointmentTypeRow[] {
  const seen = new Set<string>();
  return rows.filter(({ appointmentTypeId: id }) => !seen.has(id) && seen.add(id));
}

/**
 * With no trigger props the query is set up once per mount, and prop changes don't restart it.
 */
export const applyRecords = withObservables([], () => ({
  appointmentTypes: getCollection(APPOINTMENT_TYPE_TABLE_NAME).query().observe().pipe(map(firstOfEachType)),
}));

export default applyRecords(GlobalFabComponent);
