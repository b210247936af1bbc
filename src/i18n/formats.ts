import dayjs from 'dayjs';

/** What each strftime directive is called in the date library. */
const LAYOUTS: Record<string, string> = {
  a: 'ddd',
  A: 'dddd',
  b: 'MMM',
  B: 'MMMM',
  d: 'DD',
  '-d': 'D',
  m: 'MM',
  Y: 'YYYY',
  H: 'HH',
  I: 'hh',
  '-I': 'h',
  M: 'mm',
  p: 'A',
};

/** Writes a date in English by a strftime pattern such as "%B %-d, %Y"; an unreadable date gives an empty text. */
export function formatDateByPattern(date: Date | string | number, pattern: string): string {
  const day = dayjs(date).locale('en');
  if (!day.isValid()) return '';
  return pattern.replace(/%(-?[A-Za-z])/g, (directive, name: string) =>
    LAYOUTS[name] ? day.format(LAYOUTS[name]) : directive,
  );
}

/** An amount as US dollars, for places that know nothing of the account's currency. */
export const formatDollars = (amount: number): string =>
  amount.toLocaleString('en-US', { style: 'currency', currency: 'USD' });
