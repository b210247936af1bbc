import { getTrustedNumber } from '../businessLine/phoneAccountSelectors';
import type { Timeline } from '../database/models/Timeline';
import { isMobileEdition } from '../flags/featureFlags';
import { formatTransactionalPhoneNumber } from '../formatting/transactionalNumber';
import type { RootState } from '../state/access';

/** Whether the list of these conversations begins with the row that invites to a practice text. */
export function invitesToPractice(state: RootState, listed: Pick<Timeline, 'timelineId'>[]): boolean {
  const ownId = formatTransactionalPhoneNumber(getTrustedNumber(state));
  return (
    isMobileEdition(state) &&
    state.app.sendYourselfAMessageStep !== 'sent' &&
    listed.length < 2 &&
    listed.every(({ timelineId }) => timelineId !== ownId)
  );
}
