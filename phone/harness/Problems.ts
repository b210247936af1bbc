import { inspect } from 'node:util';

const SHOWN_FRAMES = 6;
const LINE_LENGTH = 400;

/** Everything that went wrong in the app. Any entry that the test has not announced fails it. */
export class Problems {
  readonly #symbolicate: (stack: string) => string;
  readonly #found = new Set<string>();
  /** Whether each announced problem has occurred. */
  readonly #expected = new Map<RegExp, boolean>();

  constructor(symbolicate: (stack: string) => string) {
    this.#symbolicate = symbolicate;
  }

  get missing(): RegExp[] {
    return [...this.#expected].filter(([, hasOccurred]) => !hasOccurred).map(([pattern]) => pattern);
  }

  expect(pattern: RegExp): void {
    this.#expected.set(pattern, false);
  }

  report(kind: string, cause: unknown): void {
    const { stack } = Object(cause) as Partial<Error>;
    const text = `${kind}: ${stack ?? (typeof cause === 'string' ? cause : inspect(cause))}`;
    const patterns = [...this.#expected.keys()].filter((pattern) => pattern.test(text));
    patterns.forEach((pattern) => this.#expected.set(pattern, true));
    if (patterns.length === 0) this.#found.add(text);
  }

  /** Throws what has been found since the last call. */
  throwIfAny(): void {
    if (this.#found.size === 0) return;
    const texts = [...this.#found].map((text) => this.#shorten(text));
    this.#found.clear();
    throw new Error([...new Set(texts)].join('\n'));
  }

  /** Keeps the first frames, and prefers those in our own code. */
  #shorten(text: string): string {
    const lines = this.#symbolicate(text).split('\n');
    const frames = lines.filter((line) => /^\s+at /.test(line));
    const inApp = frames.filter((line) => !/file:\/\/|node:|hijackConsoleError|logError/.test(line));
    const own = inApp.filter((line) => /[ (](src|phone\/probes)\//.test(line));
    const message = lines.filter((line) => !frames.includes(line)).map((line) => line.slice(0, LINE_LENGTH));
    return [...message, ...[...new Set([...own, ...inApp, ...frames])].slice(0, SHOWN_FRAMES)].join('\n');
  }
}
