/*
 * Plays random sequences of edits by a user on a phone and a colleague at the service, and checks
 * how diffContacts and applyChanges bring them together. The play function holds both copies of
 * one contact, the phone's unsent changes, and a model of lines that remembers what each person
 * last typed. Edits go to one copy and to the model. An upload merges the unsent changes into the
 * service's copy, which is then compared with the model. Only an answered upload makes both copies
 * agree and starts the model afresh.
 */
import fc from 'fast-check';
import { initialAccountDetails } from '../session/accountDetailsReducer';
import { initialSession } from '../session/sessionState';
import { connectStore, type RootState } from '../state/access';
import { applyChanges, diffContacts, type ContactChanges } from './contactChanges';
import type { ContactEntry } from './contactEntries';
import { firstFreeSlot } from './contactSlots';
import { contentOf, type Entry } from './entryLists';

/**
 * Only these two slices exist, and dispatch changes nothing, so no state carries over from one
 * sequence to the next.
 */
const state = { session: initialSession, accountDetails: initialAccountDetails } as RootState;
connectStore({ getState: () => state, dispatch: (action) => action, subscribe: () => () => undefined });

type Person = 'colleague' | 'user';
type Name = 'emailAddresses' | 'faxNumbers' | 'phoneNumbers' | 'socialAccounts';

/** How each list is typed, and how many entries may be added before its slots run out. */
const KINDS: Record<Name, { most: number; typed: (count: number) => Entry }> = {
  emailAddresses: { most: 2, typed: (count) => ({ email: `a${count}@mail.example` }) },
  faxNumbers: { most: 1, typed: (count) => ({ number: String(4155550100 + count), type: 'Work' }) },
  phoneNumbers: { most: 3, typed: (count) => ({ number: String(4155550100 + count), type: 'Work' }) },
  socialAccounts: {
    most: 4,
    // An odd count gives Twitter and an even one Facebook. The count only grows within a sequence,
    // so each typed text is unique and can identify its line.
    typed: (count) => ({ name: `ann${count}`, type: ['Facebook', 'Twitter'][count % 2] }),
  },
};

/**
 * Edits are drawn three times for every two phone steps. The last number picks an entry, or for a
 * title decides whether it is cleared. Phone steps carry a 0 just to keep the same shape.
 */
const step = fc.oneof(
  {
    weight: 3,
    arbitrary: fc.tuple(
      fc.constantFrom<Person>('user', 'colleague'),
      fc.constantFrom('add', 'correct', 'remove', 'title'),
      fc.nat(3),
    ),
  },
  {
    weight: 2,
    arbitrary: fc.tuple(
      fc.constant('phone'),
      fc.constantFrom('fetch', 'upload', 'loseResponse'),
      fc.constant(0),
    ),
  },
);
type Step = typeof step extends fc.Arbitrary<infer Value> ? Value : never;

/** Entries that descend from one another. Those that both changed since they last agreed may end either way. */
interface Line {
  /**
   * Every text the line has had since the last agreement, so an entry is recognised in an older
   * version too.
   */
  texts: string[];
  place?: string | null;
  /** Null once the person has removed it. */
  current: Partial<Record<Person, string | null>>;
  changedBy: Set<Person>;
}

/** A contact at the service and on a phone, with the changes that the phone has not settled. */
function play(name: Name, steps: readonly Step[]) {
  const { most, typed } = KINDS[name];
  let count = 0;
  let title = 0;
  let atService: ContactEntry = { jobTitle: '', [name]: [] };
  // Both names may share one object, because change returns copies and leaves its argument as it
  // was.
  let onPhone = atService;
  let unsent: ContactChanges[] = [];
  let lines: Line[] = [];
  const titles: Record<Person, string | null> = { colleague: null, user: null };
  const filledOf = (contact: ContactEntry) =>
    ((contact[name] ?? []) as Entry[]).filter((entry) => contentOf(name, entry));

  // Social accounts get no slot here, so their network serves as their place.
  const placeOf = ({ field, type }: Entry) => field ?? type;
  const freeSlot = (filled: Entry[]) =>
    name === 'socialAccounts'
      ? {}
      : {
          field: firstFreeSlot(
            name,
            filled.map(({ field }) => field),
          ),
        };
  function note(line: Line, person: Person, text: string | null): void {
    line.current[person] = text;
    line.changedBy.add(person);
    if (text) line.texts.push(text);
  }

  function change(contact: ContactEntry, person: Person, kind: string, choice: number): ContactEntry {
    if (kind === 'title') {
      // A choice of 0 clears the title. Other choices number it, so no two typed titles are equal.
      titles[person] = choice ? `Title ${(title += 1)}` : '';
      return { ...contact, jobTitle: titles[person] };
    }
    const entries = (contact[name] ?? []) as Entry[];
    const filled = filledOf(contact);
    if (kind === 'add') {
      const entry = { ...typed((count += 1)), ...freeSlot(filled) };
      const text = contentOf(name, entry);
      // To others, an entry that takes the place of a removed one looks like its correction.
      const replaced = lines.find((line) => line.current[person] === null && line.place === placeOf(entry));
      // The limit counts lines, not visible entries: the other side may have added some that this
      // person cannot see yet. With two e-mail lines a third address is ignored, unless it takes
      // the place of one this person removed.
      if (!replaced && lines.length >= most) return contact;
      const line = replaced ?? {
        texts: [],
        place: placeOf(entry),
        current: {},
        changedBy: new Set(),
      };
      if (!replaced) lines.push(line);
      note(line, person, text);
      // An emptied entry that still holds the slot goes, or two entries would share a field.
      const others = entries.filter((other) => filled.includes(other) || other.field !== entry.field);
      return { ...contact, [name]: [...others, entry] };
    }
    // With two entries, choice 3 picks index 1. With none, the remainder is NaN, nothing is chosen
    // and the contact stays as it is.
    const chosen = filled[choice % filled.length];
    if (!chosen) return contact;
    const line = lines.find(({ texts }) => texts.includes(contentOf(name, chosen)))!;
    note(line, person, null);
    if (kind === 'remove') {
      // The form sends an emptied e-mail address, so that the service empties its slot.
      const emptied =
        name === 'emailAddresses' && person === 'user' ? [{ email: '', field: chosen.field }] : [];
      return { ...contact, [name]: [...entries.filter((entry) => entry !== chosen), ...emptied] };
    }
    // The type is left out so that a corrected account stays in its network, as the next count
    // could name the other one.
    const { type: _type, ...corrected } = typed((count += 1));
    const entry = { ...chosen, ...corrected };
    note(line, person, contentOf(name, entry));
    return { ...contact, [name]: entries.map((other) => (other === chosen ? entry : other)) };
  }
  // Both sides now hold the same, so removed lines are forgotten and their room is free again.
  function agree(): void {
    unsent = [];
    onPhone = atService;
    lines = filledOf(atService).map((entry) => {
      const text = contentOf(name, entry);
      return {
        texts: [text],
        place: placeOf(entry),
        current: { user: text, colleague: text },
        changedBy: new Set(),
      };
    });
    titles.user = titles.colleague = null;
  }

  function check(): void {
    const entries = filledOf(atService);
    const texts = entries.map((entry) => contentOf(name, entry));
    expect(new Set(texts).size).toBe(texts.length);
    if (name !== 'socialAccounts')
      expect(new Set(entries.map(({ field }) => field)).size).toBe(entries.length);
    for (const line of lines) {
      const left = texts.filter((text) => line.texts.includes(text));
      // Accounts of one network have no slots that tell a new one from a corrected one.
      const rivals = name === 'socialAccounts' ? lines.filter(({ place }) => place === line.place) : [line];
      // With two names both people changed the line, and either result may stand. With none there
      // is nothing to compare. With one, that person's last text must be there, or nothing if it
      // was removed.
      const [only, other] = new Set(rivals.flatMap(({ changedBy }) => [...changedBy]));
      if (other) continue;
      if (line.changedBy.has(only)) expect(left).toEqual([line.current[only]].filter(Boolean));
    }
    // Null means not typed since the last agreement. A cleared title is '' and still counts.
    const typedTitles = Object.values(titles).filter((text) => text !== null);
    if (typedTitles.length > 0) expect(typedTitles).toContain(atService.jobTitle);
  }

  // The added upload makes every sequence end in a check, even an empty one.
  for (const [person, kind, choice] of [...steps, ['phone', 'upload', 0] as const]) {
    if (person === 'colleague') atService = change(atService, person, kind, choice);
    else if (person === 'user') {
      const edited = change(onPhone, person, kind, choice);
      // The difference is taken against the phone's copy just before this edit, so it holds this
      // edit alone. The list keeps the order in which edits were made.
      unsent.push(diffContacts(onPhone, edited));
      onPhone = edited;
    } else {
      // A fetch also replays the unsent changes on the service's copy, and leaves them waiting.
      onPhone = applyChanges(atService, unsent);
      if (kind === 'fetch') continue;
      atService = onPhone;
      check();
      // A response that was lost leads to the same upload once more.
      expect(applyChanges(atService, unsent)).toEqual(atService);
      if (kind === 'upload') agree();
    }
  }
}

test.each(Object.keys(KINDS) as Name[])(
  '%s keep what was typed, once, and what others have changed',
  (name) => {
    // The fixed seed repeats the same sequences on each run, and ORVA_RUNS changes how many are
    // played.
    fc.assert(
      fc.property(fc.array(step, { maxLength: 10 }), (steps) => play(name, steps)),
      { numRuns: Number(process.env.ORVA_RUNS ?? 1000), seed: 1 },
    );
  },
);
