import type { Random } from '../../service/sample/random.ts';
import type { AccountData } from '../../service/state.ts';
import type { Expected, Observed } from './model';
import type { Phone } from './Phone';

/** What the steps of a history work on. */
export interface History {
  phones: readonly Phone[];
  /** The account's records at the service, which a colleague on the web changes directly. */
  account: AccountData;
  /** Notes a colleague's change of the record with this id, and returns its time by the service's clock. */
  noteWebChange: (id: number) => string;
  expected: Expected[];
  nextId: () => number;
}

/** Says what it did, or returns null if there was nothing to do. */
export type Step = (history: History, random: Random) => Promise<string | null> | string | null;

/** A kind of record: what people do with it, and how it reads on a phone and at the service. */
export interface RecordKind {
  name: string;
  steps: Record<string, Step>;
  /** Whether the phone has changes that the service may lack. */
  hasUnsent: (phone: Phone) => Promise<boolean>;
  onPhone: (phone: Phone) => Promise<Observed[]>;
  atService: (history: History) => Observed[];
  /** What a user does until all is saved and shown, once everything works again. */
  heal: (phone: Phone) => Promise<void>;
}

export const WEB = 'web';

export const digits = (text?: string | null): string => (text ?? '').replace(/\D/g, '').slice(-10);

export const living = ({ expected }: History, kind: string): Expected[] =>
  expected.filter((record) => record.kind === kind && !record.isDeleted);
