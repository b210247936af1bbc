// Hermes has the array methods of ES2023 except `toSorted`, so `lib` in tsconfig.json can't name that library.

interface ReadonlyArray<T> {
  findLast<S extends T>(predicate: (value: T, index: number) => value is S): S | undefined;
  findLast(predicate: (value: T, index: number) => unknown): T | undefined;
  findLastIndex(predicate: (value: T, index: number) => unknown): number;
  toReversed(): T[];
  toSpliced(start: number, deleteCount?: number, ...items: T[]): T[];
  with(index: number, value: T): T[];
}

// eslint-disable-next-line @typescript-eslint/no-empty-object-type -- merged into the built-in interface
interface Array<T> extends Pick<
  ReadonlyArray<T>,
  'findLast' | 'findLastIndex' | 'toReversed' | 'toSpliced' | 'with'
> {}
