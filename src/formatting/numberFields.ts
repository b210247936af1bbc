import { formatCurrency } from './currency';

// Longer numbers would lose floating-point precision.
const LARGEST = Number.MAX_SAFE_INTEGER / 100;

/** Reads typed and formatted numbers alike; null for a text that is no number. */
function readNumber(text: string): number | null {
  const digits = text.replace(/[$£€%,\s]/g, '');
  const read = digits ? Number(digits) : NaN;
  return Math.abs(read) < LARGEST ? read : null;
}

/** A text that cannot be read stays as it was typed. */
const numeric =
  (format: (value: number) => string) =>
  (text: string): string => {
    const value = readNumber(text);
    return value === null ? text.trim() : format(value);
  };

// Half a cent rounds up even if its floating-point value is slightly lower.
const twoDecimals = (value: number): string => (value * (1 + Number.EPSILON)).toFixed(2);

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
