import { overlayTimings } from '../components/overlays/overlayTimings';
import { sleep } from '../utils/timing';
import { useRunOnce } from '../utils/useRunOnce';

/** For a sheet with content of its own: closes it and runs the first chosen action once it is gone. */
export const useSheetChoice = (closeBottomSheet: () => void) =>
  useRunOnce(async ({ action }: { action?: () => void }) => {
    closeBottomSheet();
    await sleep(overlayTimings.runAction);
    action?.();
    return true;
  });
