/*
 * Sends the snooze, nightly snooze and business hours mutations for the sagas. Every function
 * waits for the reply, passes it to `requireSuccess`, and only then returns the data.
 */
import { requireSuccess } from '../../../api/requireField';
import { VTGraphQL } from '../../../api/VTGraphQL';
import type { BusinessHoursSegment, NightlySnooze } from '../../../state/sessionTypes';
import {
  updateBusinessHoursSettingsMutation,
  updateNightlySnoozeSettingsMutation,
  updateSnoozeSettingsMutation,
} from './snooze.graphql';

export async function updateSnoozeSettings(snoozeEndTime: string) {
  const result = await VTGraphQL.mutate({
    mutation: updateSnoozeSettingsMutation,
    variables: { snoozeEndTime },
  });
  // The name is that of the field inside the mutation, with a small u, not of the operation
  // `UpdateSnoozeSettings`.
  requireSuccess(result, 'updateSnoozeSettings');
  return result.data;
}

export async function updateNightlySnoozeSettings(nightlySnooze: NightlySnooze) {
  const result = await VTGraphQL.mutate({
    mutation: updateNightlySnoozeSettingsMutation,
    variables: { nightlySnooze },
  });
  requireSuccess(result, 'updateNightlySnoozeSettings');
  return result.data;
}

export async function updateBusinessHoursSettings(
  businessHours: BusinessHoursSegment[],
  businessHoursType: string,
) {
  // The keys must match the mutation's `$businessHours` and `$businessHoursType`, as GraphQL binds
  // variables by name.
  const variables = { businessHours, businessHoursType };
  const result = await VTGraphQL.mutate({ mutation: updateBusinessHoursSettingsMutation, variables });
  requireSuccess(result, 'updateBusinessHoursSettings');
  return result.data;
}
