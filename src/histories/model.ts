/**
 * A record as a phone or the service has it: single values, as far as they show there, and lists whose order doesn't
 * matter.
 */
export interface Observed {
  name: string;
  /** The service's id. */
  id?: number | null;
  values: Record<string, string>;
  lists?: Record<string, string[]>;
}

interface Write {
  /** Who wrote it; null once everybody has it. */
  by: string | null;
  value: string;
  /** Nothing that the writer does can bring this value back. */
  hasArrived: boolean;
}

/** The values that may stand at the end; the empty text stands for none. */
export class Field {
  private writes: Write[];
  private readonly former: string[] = [];
  /** Every value that it has ever had: a form may have been open for long. */
  private readonly known: Set<string>;

  constructor(value: string) {
    this.writes = [{ by: null, value, hasArrived: true }];
    this.known = new Set([value]);
  }

  hasHeld = (value: string): boolean => this.known.has(value);

  /**
   * A user replaces their own values and those that they saw, but none that they could not know. What was removed from a
   * list while a form was open may come back with the change, or stay away.
   */
  write(by: string, value: string, seen: string): void {
    this.known.add(value);
    const isReplaced = (write: Write) =>
      (write.by === null && (write.value !== '' || !seen)) ||
      write.by === by ||
      (write.hasArrived && write.value === seen);
    this.former.push(...this.writes.filter(isReplaced).map((write) => write.value));
    this.writes = [...this.writes.filter((write) => !isReplaced(write)), { by, value, hasArrived: false }];
  }

  /** Nobody knows yet whether this value has been stored. */
  attempt(by: string, value: string): void {
    this.writes.push({ by, value, hasArrived: false });
  }

  noteArrival(by: string): void {
    for (const write of this.writes) if (write.by === by) write.hasArrived = true;
  }

  settle(value: string): void {
    this.writes = [{ by: null, value, hasArrived: true }];
    this.former.length = 0;
  }

  /** Where two uploads of the record crossed, the later one may have taken back what the earlier one changed. */
  allowed(haveCrossed: boolean): string[] {
    const values = this.writes.map(({ value }) => value);
    return haveCrossed ? [...values, ...this.former] : values;
  }
}

/** What the users know of a record. */
export class Expected {
  readonly values: Record<string, Field> = {};
  /** Each entry that a list has ever had. No two entries share a value. */
  readonly lists: Record<string, Field[]> = {};
  isDeleted = false;
  /** False while nobody can know whether and how it exists: its creation or deletion has failed, or still runs. */
  isCertain = true;
  /** Its uploads from several phones have crossed. */
  haveCrossed = false;
  private hasArrived = false;

  constructor(
    readonly kind: string,
    readonly name: string,
    private readonly createdBy: string,
  ) {}

  private get fields(): Field[] {
    return [...Object.values(this.values), ...Object.values(this.lists).flat()];
  }

  set(by: string, name: string, value: string, seen = ''): void {
    this.values[name] ??= new Field(seen);
    this.values[name].write(by, value, seen);
  }

  attempt(by: string, name: string, value: string, seen: string): void {
    this.values[name] ??= new Field(seen);
    this.values[name].attempt(by, value);
  }

  add(by: string, list: string, value: string): void {
    const entry = new Field('');
    entry.write(by, value, '');
    (this.lists[list] ??= []).push(entry);
  }

  /** Replaces or, with an empty value, removes the entry that the user saw. */
  change(by: string, list: string, value: string, seen: string): void {
    this.lists[list]?.find((field) => field.hasHeld(seen))?.write(by, value, seen);
  }

  /** A phone that got no response to its upload can't tell a deletion from a lost request, and sends it again. */
  delete(by: string): void {
    if (by === this.createdBy || this.hasArrived) this.isDeleted = true;
    else this.isCertain = false;
  }

  noteArrival(by: string): void {
    if (by === this.createdBy) this.hasArrived = true;
    for (const field of this.fields) field.noteArrival(by);
  }

  /** What is wrong with the copies of this record in one place. */
  check(copies: readonly Observed[]): string[] {
    if (this.isDeleted) return copies.length > 0 ? ['is back after its deletion'] : [];
    if (copies.length <= 1 && !this.isCertain) return [];
    if (copies.length !== 1) return [copies.length === 0 ? 'is lost' : `is there ${copies.length} times`];
    const [{ values, lists = {} }] = copies;
    const wrongValues = Object.entries(this.values).flatMap(([name, field]) => {
      const allowed = field.allowed(this.haveCrossed);
      const value = values[name];
      if (value === undefined) return [];
      return allowed.includes(value) ? [] : [`has ${name} "${value}", not "${allowed.join('" or "')}"`];
    });
    return [
      ...wrongValues,
      ...Object.entries(this.lists).flatMap(([name, entries]) =>
        this.checkList(name, entries, lists[name] ?? []),
      ),
    ];
  }

  private checkList(name: string, entries: readonly Field[], values: readonly string[]): string[] {
    const allowed = entries.map((entry) => entry.allowed(this.haveCrossed));
    const unknown = values.filter((value) => !allowed.some((choices) => choices.includes(value)));
    const wrong = allowed.filter((choices) => {
      const count = values.filter((value) => choices.includes(value)).length;
      return count > 1 || (count === 0 && !choices.includes(''));
    });
    return [
      ...unknown.map((value) => `has ${value} back in its ${name}`),
      ...wrong.map(
        (choices) => `should have one of "${choices.join('" or "')}" in its ${name}: ${values.join()}`,
      ),
    ];
  }

  /** Everybody has this copy now, or none. */
  settle(copy?: Observed): void {
    this.isDeleted = !copy;
    this.isCertain = true;
    this.hasArrived = true;
    const { values = {}, lists = {} } = copy ?? {};
    for (const [name, field] of Object.entries(this.values)) field.settle(values[name] ?? '');
    for (const [name, entries] of Object.entries(this.lists))
      for (const entry of entries) {
        const choices = entry.allowed(true);
        entry.settle(lists[name]?.find((value) => choices.includes(value)) ?? '');
      }
    this.haveCrossed = false;
  }
}
