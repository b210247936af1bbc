/*
 * Wraps its children in a view whose elevation style is looked up by `z`, passing background,
 * radius and width through.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { elevationStyle } from '../theme/elevation';

type Props = {
  z?: number | string;
  backgroundColor?: string;
  borderRadius?: number;
  width?: number | `${number}%`;
  children?: ReactNode;
};

/**
 * Object keys are strings, so a `z` of 2 and of "2" both find 4, while 5 finds undefined.
 */
const LEVELS: Record<string, number | undefined> = { 1: 2, 2: 4, 3: 6 };

/** Raises its content by one of three levels; any other level leaves it flat. */
export default function ElevationAndroid({ z, backgroundColor, borderRadius, width, children }: Props) {
  const elevation = z === undefined ? undefined : LEVELS[z];
  return (
    <View
      style={[{ backgroundColor, borderRadius, width }, elevation !== undefined && elevationStyle(elevation)]}
    >
      {children}
    </View>
  );
}
