import { useState } from 'react';
import { useAppWindow } from '../host/useAppWindow';

/** The window's height when the screen opened. A layout that is chosen by it does not jump with the keyboard. */
export function useOpeningHeight(): number {
  const { height } = useAppWindow();
  return useState(height)[0];
}

/** Windows up to about this height get the compact layouts. */
export const SHORT_WINDOW = 700;
