export type TextValues = Record<string, string | number | null | undefined> & { count?: number; defaultValue?: string };

export function translate(key: string, values: TextValues = {}): string {
  return values.defaultValue ?? key;
}
