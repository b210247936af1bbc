/*
 * Describes loading placeholders as plain style data: how many rows, how faint each is, and which
 * blocks and bars a row holds. The two builders compute layouts for a given number of rows, while
 * the constants are ready layouts made with the same small helpers. The styles are shared
 * module-level objects, so a consumer must not change them in place.
 */
import type { DimensionValue, ViewStyle } from 'react-native';
import { spacing } from '../theme/DesignSystem';

export interface PlaceholderLayout {
  container: ViewStyle;
  /** One row for each entry. */
  sections: ViewStyle[];
  avatar: ViewStyle;
  /** Leads the rows in place of `avatar`. */
  icon?: ViewStyle;
  /**
   * The width of `headers` and `lines` entries is given per bar; an empty list means that the row
   * has no such bars.
   */
  headers: ViewStyle[];
  lines: ViewStyle[];
}

export const placeholderColors = {
  block: '#d8d8d8',
  shimmer: 'linear-gradient(to left, #dfe0e305, #f9f9fa88, #dfe0e3bb)',
};

/**
 * `avatar` is a required field, so a layout without one gives it no size.
 */
const noAvatar: ViewStyle = { width: 0, height: 0 };
const card: ViewStyle = { borderRadius: 10 };
const listIcon: ViewStyle = { width: 20, height: 30, borderRadius: 10 };

/**
 * The number of arguments is the number of rows: `rows(0.6, 0.5)` makes two, the second fainter.
 */
const rows = (...opacities: number[]): ViewStyle[] => opacities.map((opacity) => ({ opacity }));
const bars = (...widths: DimensionValue[]): ViewStyle[] => widths.map((width) => ({ width }));

/** Rows of one box each, as wide as the list. */
const boxes = (height: number, opacities: number[], width: DimensionValue = '100%'): PlaceholderLayout => ({
  container: card,
  sections: rows(...opacities),
  avatar: noAvatar,
  headers: [{ width, height }],
  lines: [],
});

const LIST_OPACITIES = [0.6, 0.5, 0.4, 0.3, 0.2];
const CONTACT_OPACITIES = [0.5, 0.4, 0.3, 0.2, 0.1];

/** Fades row by row; longer lists stay at the faintest. */
const fading = (count: number, opacities: number[]) =>
  rows(...Array.from({ length: count }, (_, i) => opacities[i] ?? opacities[opacities.length - 1]));

interface ListItemPlaceholder {
  count: number;
  paddingTop?: number;
  /**
   * Bars below the header in each row; 1 if left out.
   */
  lineCount?: number;
  lineWidth?: DimensionValue;
  headerWidth?: DimensionValue;
}

export function buildListItemPlaceholder(options: ListItemPlaceholder): PlaceholderLayout | undefined {
  const { count, paddingTop = 0, lineCount = 1, lineWidth, headerWidth } = options;
  // Written as `!(count > 0)` so that NaN is refused along with 0 and negative numbers. The widths
  // are optional in the type, but without both there is no layout.
  if (!(count > 0) || !lineWidth || !headerWidth) return undefined;
  return {
    container: { paddingTop },
    sections: fading(count, LIST_OPACITIES),
    avatar: noAvatar,
    icon: listIcon,
    headers: bars(headerWidth),
    lines: bars(...Array<DimensionValue>(lineCount).fill(lineWidth)),
  };
}

/**
 * Needs just a count, as the bar widths are fixed. Six contacts get the opacities 0.5, 0.4, 0.3,
 * 0.2, 0.1, 0.1, and each row also carries its own vertical padding.
 */
export function buildContactPlaceholder(count: number, paddingVertical = 0): PlaceholderLayout | undefined {
  if (!(count > 0)) return undefined;
  return {
    container: { paddingVertical },
    sections: fading(count, CONTACT_OPACITIES).map((row) => ({ ...row, paddingVertical: spacing.s3 })),
    avatar: { width: 44, height: 44, borderRadius: 24 },
    headers: bars('70%'),
    lines: bars('50%'),
  };
}

/**
 * The `!` holds because the count is a positive constant; with 0 the builder would return
 * undefined.
 */
export const CONTACTS = buildContactPlaceholder(5, spacing.s2)!;
export const SINGLE_CONTACT = buildContactPlaceholder(1)!;

export const SECTION_LIST_TITLE: PlaceholderLayout = {
  container: { padding: 0 },
  sections: rows(0.6),
  avatar: { display: 'none' },
  headers: [],
  lines: [{ width: '27%', height: 12 }],
};

/**
 * The avatar block is the whole item here: four equally strong blocks of 92 by 142, without bars.
 */
export const VIDEO_SCOLL_CONTAINER: PlaceholderLayout = {
  container: { flexDirection: 'row', paddingBottom: 0 },
  sections: rows(0.6, 0.6, 0.6, 0.6),
  avatar: { width: 92, height: 142 },
  headers: [],
  lines: [],
};

/**
 * Each of the `boxes` layouts has one bar per row and takes its row count from the opacities: this
 * one has four rows, each 40 high.
 */
export const SMALL_CARD = boxes(40, [0.5, 0.45, 0.35, 0.2]);
export const APPOINTMENT_SLOTS = boxes(40, [0.5, 0.35, 0.2]);
export const NOTES = boxes(90, [0.5, 0.35, 0.2]);
export const PAYMENT_ITEMS = boxes(70, [0.5, 0.35, 0.2]);
/**
 * A single row that overrides the default width of 100%.
 */
export const PAYMENT_LINK = boxes(20, [0.35], '80%');
export const APPOINTMENTS = boxes(80, [0.5, 0.35, 0.2]);
/**
 * The spread is shallow, so the container and the rows are the same objects as in `APPOINTMENTS`.
 */
export const ACTIVITY_LIST_ITEM: PlaceholderLayout = { ...APPOINTMENTS, icon: listIcon };

export const ACTIVITY: PlaceholderLayout = {
  container: { paddingTop: spacing.s6 },
  sections: rows(0.6, 0.5, 0.4),
  avatar: { width: 20, height: 20 },
  headers: bars('100%'),
  lines: bars('90%', '50%', '90%'),
};

export const TASKS: PlaceholderLayout = {
  container: { paddingTop: spacing.s5 },
  sections: rows(0.6, 0.5, 0.4, 0.3),
  avatar: { width: 24, height: 24 },
  headers: bars('90%'),
  lines: bars('60%'),
};

export const TASK_DETAILS: PlaceholderLayout = {
  container: { padding: spacing.s1, paddingTop: spacing.s0 },
  sections: rows(0.6, 0.5, 0.4),
  avatar: noAvatar,
  headers: [],
  lines: bars('20%', '90%'),
};

export const EMAIL_DETAILS: PlaceholderLayout = {
  container: { padding: spacing.s1, paddingTop: spacing.s3 },
  sections: rows(0.5),
  avatar: noAvatar,
  headers: bars('80%'),
  lines: bars('50%', '60%', '20%', '90%', '80%', '90%', '80%', '90%', '80%', '20%'),
};

/**
 * Three rows at 0.6, 0.5 and 0.4, each with one header bar of 35% and four lines of 80%. The `!`
 * relies on the count and both widths being given.
 */
export const NOTES_LIST_ITEM = buildListItemPlaceholder({
  count: 3,
  paddingTop: spacing.s1,
  lineCount: 4,
  lineWidth: '80%',
  headerWidth: '35%',
})!;
export const EMAIL_LIST_ITEM = buildListItemPlaceholder({ count: 3, lineWidth: '20%', headerWidth: '60%' })!;

export default { ACTIVITY, CONTACTS, SINGLE_CONTACT, TASK_DETAILS, NOTES, TASKS, SMALL_CARD };
