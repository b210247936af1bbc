import type { Schema } from '../../../generated/operations.generated';
import { translate } from '../../../i18n/translate';

export type VoicemailGreetingRecord = Schema['VoicemailGreeting'];

/** The service's own greeting, which its list may lack. The empty id then stands for the built-in one. */
export const DEFAULT_GREETING_ID = 'default';
/** The id of the row that stands in for a greeting while it uploads. */
export const TEMPORARY_GREETING_ID = '1';

const hasId = (greetings: VoicemailGreetingRecord[], id: string) =>
  greetings.some((greeting) => greeting.id === id);

const standardId = (greetings: VoicemailGreetingRecord[]) =>
  hasId(greetings, DEFAULT_GREETING_ID) ? DEFAULT_GREETING_ID : '';

/** The standard greeting, the one that is uploading, then the others from the newest down. */
export function getGreetingRows(
  greetings: VoicemailGreetingRecord[],
  uploading: VoicemailGreetingRecord[] | null,
): VoicemailGreetingRecord[] {
  const standard = greetings.find(({ id }) => id === DEFAULT_GREETING_ID);
  const own = greetings
    .filter((greeting) => greeting !== standard)
    .sort((a, b) => (b.createTime ?? '').localeCompare(a.createTime ?? ''));
  return [
    standard ?? { id: '', name: translate('voicemailGreeting.defaultGreeting') },
    ...(uploading ?? []),
    ...own,
  ];
}

/** The row that a preferred id selects: both ids of the standard greeting select its row. */
export const getSelectedId = (greetings: VoicemailGreetingRecord[], preferredId: string): string =>
  preferredId === '' || preferredId === DEFAULT_GREETING_ID ? standardId(greetings) : preferredId;

/** The replacement for a preferred greeting that is no longer listed; null if nothing has to change. */
export const getFallbackId = (greetings: VoicemailGreetingRecord[], preferredId: string): string | null =>
  preferredId === '' || hasId(greetings, preferredId) ? null : standardId(greetings);

/** The name proposed for a new greeting. */
export function checkCustomGreetingLabel(greetings: VoicemailGreetingRecord[]): string {
  const count = greetings.filter(({ name }) => /Custom\sgreeting\s\d/.test(name)).length;
  return `${translate('voicemailGreeting.customGreeting')} ${count + 1}`;
}
