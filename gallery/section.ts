import type { ReactElement } from 'react';

export interface Example {
  name: string;
  element: ReactElement;
  /** For what fills its parent: a page, a list, a tab view. */
  height?: number;
}

/** The examples of one component. A file `sections/NAME.section.tsx` exports one as its default, open under `#/NAME`. */
export interface Section {
  title: string;
  examples: Example[];
}
