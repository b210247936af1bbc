export type Folder = 'documents' | 'recordings' | 'temporary';

/** The last segment of an untrusted name or URL, so that it can't escape its folder. */
export function baseName(name: string): string {
  const last = name.split(/[/\\]/).pop() ?? '';
  return /^\.*$/.test(last) ? 'file' : last;
}
