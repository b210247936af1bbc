import { spacing } from '../../theme/DesignSystem';
import type { TextColorType } from '../../theme/Typography';

export type RowState = { isExpanded: boolean; isDeleted: boolean };

/** A deleted row stays collapsed and deleted, whatever props follow. */
export function nextRowState(
  previous: RowState,
  { expanded = false, deleteMe = false }: { expanded?: boolean; deleteMe?: boolean },
): RowState {
  const isDeleted = previous.isDeleted || deleteMe;
  const isExpanded = expanded && !isDeleted;
  const isSame = isDeleted === previous.isDeleted && isExpanded === previous.isExpanded;
  return isSame ? previous : { isDeleted, isExpanded };
}

export const getDescriptionType = (
  strong?: boolean,
  descriptionType?: TextColorType,
): TextColorType | undefined => descriptionType ?? (strong ? undefined : 'subtle');

/** A leading slot has its own margin. */
export function getMarginLeft(hasLeading: boolean, leadingMargin?: number): number | undefined {
  if (hasLeading) return undefined;
  return leadingMargin !== undefined && leadingMargin >= 0 ? leadingMargin : spacing.s4;
}

const MOST_SUB_ITEMS = 3;
const SHOWN_BEFORE_REMAINDER = 2;

/** The first sub-items and, past three, how many are left out. */
export function shortenSubItems(subItems: string[]): { shown: string[]; remainder: number } {
  if (subItems.length <= MOST_SUB_ITEMS) return { shown: subItems, remainder: 0 };
  return {
    shown: subItems.slice(0, SHOWN_BEFORE_REMAINDER),
    remainder: subItems.length - SHOWN_BEFORE_REMAINDER,
  };
}
