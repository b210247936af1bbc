export type Folder = 'documents' | 'recordings' | 'temporary';

/** The last segment of a name or address from outside: it can lead to no other folder. */
export function baseName(name: string): string {
  const last = name.split(/[/\\]/).pop() ?? '';
  return /^\.*$/.test(last) ? 'file' : last;
}
