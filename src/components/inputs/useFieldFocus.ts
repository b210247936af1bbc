/*
 * Tracks a field's focus and moves its label with it. The caller sets the focus flag; a change
 * between resting and raised starts the animation of two shared values, which the returned style
 * reads.
 */
import { useEffect, useRef, useState } from 'react';
import { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { ListItemAnimations } from '../listItem/ListItemAnimations';
import { getPosition } from './inputHelpers';

/** A field's focus state and label position. The label floats when the field is focused or has a value. */
export function useFieldFocus(shownText?: string | null) {
  const [isFocused, setIsFocused] = useState(false);
  const isRaised = isFocused || Boolean(shownText);
  // Shared values keep their first value, so later results of this call have no effect.
  const start = getPosition(shownText);
  const top = useSharedValue<number>(start.top);
  const fontSize = useSharedValue<number>(start.fontSize);

  const wasRaised = useRef(isRaised);
  useEffect(() => {
    // Nothing moves on mount or while the raised state stays the same, as when a focused field
    // gets text.
    if (wasRaised.current === isRaised) return;
    wasRaised.current = isRaised;
    const move = isRaised ? ListItemAnimations.onFocus : ListItemAnimations.onBlur;
    move(top, fontSize);
  }, [isRaised, top, fontSize]);

  const labelPosition = useAnimatedStyle(() => ({ top: top.value, fontSize: fontSize.value }));
  return { isFocused, setIsFocused, labelPosition };
}
