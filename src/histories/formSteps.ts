import type { Random } from '../../service/sample/random.ts';
import { living, WEB, type History, type RecordKind, type Step } from './History';
import { Expected, type Observed } from './model';
import type { Phone } from './Phone';
import { advance } from './virtualTime';

/** A form for records that only the service can store: it stays open until a save has succeeded. */
export interface ServiceForm<Draft, Saved> {
  kind: string;
  /** The fields that can be typed into. */
  fields: readonly string[];
  create: (phone: Phone, name: string) => Draft;
  /** Null if the phone can't open the record now. */
  open: (phone: Phone, id: number) => Promise<Draft | null>;
  read: (draft: Draft, field: string) => string;
  type: (draft: Draft, field: string, text: string) => Draft;
  /** Resolves with null after a failure. */
  save: (phone: Phone, draft: Draft) => Promise<Saved | null>;
  /** For a form that can be edited while it is saved: what it holds afterwards. */
  goOn?: (phone: Phone, edited: Draft, sent: Draft, saved: Saved) => Draft;
  /** Once somebody has changed such a record, a phone that got no response to its creation doesn't know it again. */
  isKnownByText?: boolean;
  /** What a colleague does on the web. */
  changeOnWeb: (history: History, id: number, field: string, text: string) => void;
  remove: (phone: Phone, id: number) => void;
  /** Shows the list, which fetches it. */
  show: (phone: Phone) => void;
  onPhone: RecordKind['onPhone'];
  atService: RecordKind['atService'];
}

interface OpenForm<Draft> {
  record: Expected;
  draft: Draft;
  /** What the user saw before typing. */
  seen: Record<string, string>;
  isNew: boolean;
  isSaving: boolean;
}

const MOST_TRIES = 5;
const FETCH_MS = 2000;
const SAVE_MS = 3 * 60_000;

export function formSteps<Draft, Saved>(form: ServiceForm<Draft, Saved>): RecordKind {
  /** By the screens on which they are. */
  const open = new WeakMap<object, OpenForm<Draft>[]>();
  const formsOf = ({ screens }: Phone) => open.get(screens) ?? [];

  function type(opened: OpenForm<Draft>, id: number, random: Random): void {
    const field = random.pick(form.fields);
    // Few different texts, since records that look the same are easily confused.
    const text = String(1 + (id % 3));
    opened.seen[field] ??= form.read(opened.draft, field);
    opened.draft = form.type(opened.draft, field, text);
  }

  /** Does not wait for the outcome, so that other things happen meanwhile. */
  function save(phone: Phone, opened: OpenForm<Draft>): void {
    const { draft, record, seen } = opened;
    const typed = Object.keys(seen).map((field) => [field, form.read(draft, field)] as const);
    for (const [field, text] of typed) record.attempt(phone.name, field, text, seen[field]);
    opened.isSaving = true;
    phone.begin(async () => {
      const saved = await form.save(phone, draft);
      opened.isSaving = false;
      if (!saved) return;
      // A change says nothing about a deletion that is under way.
      if (opened.isNew) record.isCertain = true;
      opened.isNew = false;
      for (const [field, text] of typed) record.set(phone.name, field, text, seen[field]);
      if (form.goOn && opened.draft !== draft) {
        // Another save has to follow.
        opened.draft = form.goOn(phone, opened.draft, draft, saved);
        return;
      }
      open.set(
        phone.screens,
        formsOf(phone).filter((other) => other !== opened),
      );
    });
  }

  const start = (phone: Phone, opened: OpenForm<Draft>) => {
    open.set(phone.screens, [...formsOf(phone), opened]);
    save(phone, opened);
  };

  const add: Step = (history, random) => {
    const phone = random.pick(history.phones);
    const id = history.nextId();
    const record = new Expected(form.kind, `${form.kind} ${id}`, phone.name);
    record.isCertain = false;
    const opened = { record, draft: form.create(phone, record.name), seen: {}, isNew: true, isSaving: false };
    for (const field of form.fields) Object.assign(opened.seen, { [field]: '' });
    type(opened, id, random);
    history.expected.push(record);
    start(phone, opened);
    return `${phone.name} saves a new ${record.name}`;
  };

  const pickStored = (history: History, random: Random): [Observed, Expected] | null => {
    const records = living(history, form.kind).filter(({ isCertain }) => isCertain || !form.isKnownByText);
    const pairs = form.atService(history).flatMap((copy): [Observed, Expected][] => {
      const record = records.find(({ name }) => name === copy.name);
      return record ? [[copy, record]] : [];
    });
    return pairs.length > 0 ? random.pick(pairs) : null;
  };

  const edit: Step = async (history, random) => {
    const phone = random.pick(history.phones);
    const [{ id }, record] = pickStored(history, random) ?? [{}];
    if (!id || !record || formsOf(phone).some((other) => other.record === record)) return null;
    const draft = await phone.run(() => form.open(phone, id));
    if (!draft) return null;
    const opened = { record, draft, seen: {}, isNew: false, isSaving: false };
    type(opened, history.nextId(), random);
    start(phone, opened);
    return `${phone.name} saves ${record.name} with ${JSON.stringify(opened.seen)} changed`;
  };

  const correct: Step = (history, random) => {
    const phone = random.pick(history.phones);
    const opened = formsOf(phone).find(({ isSaving }) => !isSaving || form.goOn);
    if (!opened) return null;
    if (opened.isSaving || random.percent(50)) type(opened, history.nextId(), random);
    if (opened.isSaving) return `${phone.name} goes on typing into ${opened.record.name}`;
    save(phone, opened);
    return `${phone.name} tries again to save ${opened.record.name}`;
  };

  const remove: Step = (history, random) => {
    const phone = random.pick(history.phones);
    const [{ id }, record] = pickStored(history, random) ?? [{}];
    if (!id || !record || history.phones.some((other) => formsOf(other).some((one) => one.record === record)))
      return null;
    // The user is told whether it succeeded, but this model doesn't listen.
    record.isCertain = false;
    form.remove(phone, id);
    return `${phone.name} deletes ${record.name}`;
  };

  const editOnWeb: Step = (history, random) => {
    const [{ id, values }, record] = pickStored(history, random) ?? [{}];
    if (!id || !record) return null;
    const field = random.pick(form.fields);
    const text = String(4 + random.below(3));
    record.set(WEB, field, text, values?.[field] ?? '');
    history.noteWebChange(id);
    form.changeOnWeb(history, id, field, text);
    return `a colleague changes ${record.name}: ${field} "${text}"`;
  };

  async function heal(phone: Phone): Promise<void> {
    for (let tries = 0; tries < MOST_TRIES && formsOf(phone).length > 0; tries += 1) {
      for (const opened of formsOf(phone)) if (!opened.isSaving) save(phone, opened);
      await advance(SAVE_MS, () => formsOf(phone).every(({ isSaving }) => !isSaving));
    }
    form.show(phone);
    await advance(FETCH_MS);
  }

  return {
    name: form.kind,
    steps: { add, edit, correct, editOnWeb, remove },
    hasUnsent: async (phone) => formsOf(phone).length > 0,
    onPhone: form.onPhone,
    atService: form.atService,
    heal,
  };
}
