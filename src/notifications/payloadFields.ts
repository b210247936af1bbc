import type { TransactionalNumber } from '../formatting/transactionalNumber';
import { isRecord } from '../utils/objects';

// A payload comes from outside the app. These readers give undefined for anything of the wrong type.
export type Fields = Record<string, unknown>;

const MAX_TEXT_LENGTH = 4096;

export const asObject = (value: unknown): Fields | undefined => (isRecord(value) ? value : undefined);

export const asList = (value: unknown): Fields[] | undefined =>
  Array.isArray(value) ? value.filter(asObject) : undefined;

/** A whole push message is no longer than this, so a longer text did not come from the service. */
export const asText = (value: unknown): string | undefined =>
  typeof value === 'string' && value.length <= MAX_TEXT_LENGTH ? value : undefined;

/** A caller, or the id of a conversation. */
export const asTransactional = (value: unknown): TransactionalNumber | undefined =>
  asText(value) as TransactionalNumber | undefined;

export const asDate = (value: unknown): string | undefined =>
  Number.isNaN(Date.parse(asText(value) ?? '')) ? undefined : asText(value);

export const asAmount = (value: unknown): number | undefined =>
  Number.isFinite(value) ? (value as number) : undefined;

/** A record's id at the service, given as a number or as a text that begins with one. */
export function asId(value: unknown): number | undefined {
  const id = typeof value === 'number' ? Math.trunc(value) : Number.parseInt(asText(value) ?? '', 10);
  return Number.isSafeInteger(id) && id > 0 ? id : undefined;
}

/** The object in a field that holds JSON text. */
export function parseKind(field: unknown): Fields | undefined {
  try {
    return typeof field === 'string' ? asObject(JSON.parse(field)) : undefined;
  } catch {
    return undefined;
  }
}
