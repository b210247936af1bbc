import { useEffect, useState } from 'react';
import { exposeControls } from './controls';

export { Fragment as KeyboardProvider } from 'react';

const TYPICAL_HEIGHT = 320;

/** A browser has no on-screen keyboard of its own; `orvaHost.keyboard.show()` takes up the room of one. */
export function useKeyboardHeight(): number {
  const [height, setHeight] = useState(0);
  useEffect(() => {
    exposeControls('keyboard', { show: (to = TYPICAL_HEIGHT) => setHeight(to), hide: () => setHeight(0) });
  }, []);
  // Android's scroll views keep the focused field in sight when they shrink.
  useEffect(() => {
    if (height > 0) document.activeElement?.scrollIntoView({ block: 'nearest' });
  }, [height]);
  return height;
}
