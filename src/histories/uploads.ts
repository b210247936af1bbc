/** An upload carries the whole record, which was fetched at most this long before. */
const FETCHED_BEFORE_MS = 3000;

interface Upload {
  id: number;
  by: string;
  from: number;
  until: number;
}

type Operation = { variables?: Record<string, { id?: unknown } | null> };

/** Who has changed which record at the service, by its id. */
export class Uploads {
  private list: Upload[] = [];

  note(id: number, by: string, from: number, until: number): void {
    this.list.push({ id, by, from, until });
  }

  noteRequest(body: string, by: string, from: number, until: number): void {
    if (!body.includes('mutation')) return;
    const operations = [JSON.parse(body)].flat() as Operation[];
    for (const value of operations.flatMap(({ variables = {} }) => Object.values(variables)))
      if (typeof value?.id === 'number') this.note(value.id, by, from - FETCHED_BEFORE_MS, until);
  }

  /** Whether somebody's change came between the fetch and the upload of somebody else. Either may win then. */
  haveCrossed(id?: number | null): boolean {
    const uploads = this.list.filter((upload) => upload.id === id);
    return uploads.some((one) =>
      uploads.some((other) => one.by !== other.by && one.from <= other.until && other.until <= one.until),
    );
  }

  clear(): void {
    this.list = [];
  }
}
