import { useEffect, useEffectEvent, useState, type ComponentProps } from 'react';
import type AnimatedProgressBar from '../../components/AnimatedProgressBar.component';
import { BottomSheetService, type BottomSheetConfig } from '../../components/overlays/BottomSheetService';

export type TipTrigger = { value: number; bottomSheet: BottomSheetConfig };

/**
 * Raises the sheet of the current progress when the screen gains focus or the returned function is called, never
 * while the user is in the middle of a tip. Each sheet shows once, and not at all if its value was reached at mount.
 */
export function useProgressSheets(
  triggers: TipTrigger[],
  triggerValue: number,
  navigation?: ComponentProps<typeof AnimatedProgressBar>['navigation'],
): () => void {
  const [fired] = useState(
    () => new Set(triggers.map(({ value }) => value).filter((value) => value <= triggerValue)),
  );

  const show = () => {
    const trigger = triggers.find(({ value }) => value === triggerValue);
    if (!trigger || fired.has(triggerValue)) return;
    fired.add(triggerValue);
    BottomSheetService.showBottomSheet(trigger.bottomSheet);
  };

  const showOnFocus = useEffectEvent(show);
  useEffect(() => navigation?.addListener('focus', () => showOnFocus()), [navigation]);
  return show;
}
