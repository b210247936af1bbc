import { readAmount, roundToCents, toEditableText } from './amounts';
import { formatCurrency, getCountryCode } from './currency';

// Longer numbers would lose floating-point precision.
const LARGEST = Number.MAX_SAFE_INTEGER / 100;

/** A text that cannot be read stays as it was typed. */
const numeric =
  (format: (value: number) => string) =>
  (text: string): string => {
    const value = readAmount(text, getCountryCode());
    return Math.abs(value) < LARGEST ? format(value) : text.trim();
  };

const twoDecimals = (value: number): string => roundToCents(value).toFixed(2);

export const formatDecimal = numeric(twoDecimals);
export const formatPercent = numeric((value) => `${twoDecimals(value)}%`);

const FORMATS: Record<string, ((text: string) => string) | undefined> = {
  Currency: numeric(formatCurrency),
  NumberDecimal: formatDecimal,
  Percent: formatPercent,
};

/** Formats a numeric custom field for display. Idempotent. */
export function formatNumberField(type: string | undefined, text?: string | null): string | null {
  if (!text) return null;
  const format = type !== undefined && Object.hasOwn(FORMATS, type) ? FORMATS[type] : undefined;
  return format ? format(text) : text.trim();
}

/** The same for a field in which it can be edited. */
export const formatForEditing = (type: string | undefined, text?: string | null): string =>
  toEditableText(formatNumberField(type, text) ?? '', getCountryCode());
