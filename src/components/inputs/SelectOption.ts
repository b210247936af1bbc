import type { ReactNode } from 'react';

/** One choice of a select. It is handed back whole, so callers may add fields of their own. */
export interface SelectOption {
  label?: string;
  /** Compared by structure, not by identity. */
  value?: unknown;
  key?: string;
  trackId?: string;
  trackMeta?: Record<string, unknown>;
  destructive?: boolean;
  /** Marks the choice where the select has no value of its own. */
  selected?: boolean;
  /** The row that adds what was typed. */
  isNewItem?: boolean;
  renderItem?: (option: SelectOption) => ReactNode;
  [ownField: string]: unknown;
}
