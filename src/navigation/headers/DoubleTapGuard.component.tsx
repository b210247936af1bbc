import { useIsFocused } from '@react-navigation/native';
import { Header, type StackHeaderProps } from '@react-navigation/stack';
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTimeout } from '../../utils/timerHooks';
import { CenteredHeader } from './CenteredHeader.component';

/** Android's own limit between the two taps of a double tap. */
const DOUBLE_TAP_MS = 300;

/**
 * Keeps a header from taking presses until its screen has been in front for longer than a double tap lasts: the
 * second tap was meant for the screen before, which had a button at the same place.
 */
export function DoubleTapGuard({ children }: { children: ReactNode }) {
  const isFocused = useIsFocused();
  const [isSettled, setIsSettled] = useState(false);
  useTimeout(() => setIsSettled(true), isFocused ? DOUBLE_TAP_MS : null);
  if (isSettled && !isFocused) setIsSettled(false);
  return (
    <View pointerEvents="box-none">
      <View pointerEvents={isSettled ? 'box-none' : 'none'}>{children}</View>
      {/* Without it the tap would fall through to the screen beneath. */}
      {!isSettled && <View style={StyleSheet.absoluteFill} />}
    </View>
  );
}

/** The header of every stack. */
export const renderHeader = (props: StackHeaderProps) => (
  <DoubleTapGuard>
    {props.options.headerTitleAlign === 'center' ? <CenteredHeader {...props} /> : <Header {...props} />}
  </DoubleTapGuard>
);
