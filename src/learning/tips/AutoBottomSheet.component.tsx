import { useEffect, useEffectEvent, useState, type ComponentProps } from 'react';
import type AnimatedProgressBar from '../../components/AnimatedProgressBar.component';
import { BottomSheetService, type BottomSheetConfig } from '../../components/overlays/BottomSheetService';

export type TipTrigger = { value: number; bottomSheet: BottomSheetConfig };

interface Props {
  triggers: TipTrigger[];
  triggerValue: number;
  navigation?: ComponentProps<typeof AnimatedProgressBar>['navigation'];
  shouldShowBottomSheet?: boolean;
}

/**
 * Raises the sheet of the current progress when the screen gains focus or `shouldShowBottomSheet` turns on, never
 * while the user is in the middle of a tip. Each sheet shows once, and not at all if its value was reached at mount.
 */
export function AutoBottomSheet({ navigation, shouldShowBottomSheet, triggers, triggerValue }: Props) {
  const [fired] = useState(
    () => new Set(triggers.map(({ value }) => value).filter((value) => value <= triggerValue)),
  );

  const show = useEffectEvent(() => {
    const trigger = triggers.find(({ value }) => value === triggerValue);
    if (!trigger || fired.has(triggerValue)) return;
    fired.add(triggerValue);
    BottomSheetService.showBottomSheet(trigger.bottomSheet);
  });

  useEffect(() => navigation?.addListener('focus', () => show()), [navigation]);
  useEffect(() => {
    if (shouldShowBottomSheet) show();
  }, [shouldShowBottomSheet]);
  return null;
}
