import { Header, type StackHeaderProps } from '@react-navigation/stack';
import { useState, type ReactNode } from 'react';
import { View } from 'react-native';

/**
 * A header with its title in the middle of the screen. Both sides get the width of the wider one's buttons, or a
 * long title would run under them, and any title would stand beside the middle.
 */
export function CenteredHeader(props: StackHeaderProps) {
  const [widths, setWidths] = useState({ left: 0, right: 0 });
  const { headerLeft, headerRight, headerLeftContainerStyle, headerRightContainerStyle } = props.options;

  const measured =
    <ButtonProps,>(side: keyof typeof widths, render: (props: ButtonProps) => ReactNode) =>
    (buttonProps: ButtonProps) => (
      <View
        onLayout={({ nativeEvent: { layout } }) =>
          setWidths((before) =>
            before[side] === layout.width ? before : { ...before, [side]: layout.width },
          )
        }
      >
        {render(buttonProps)}
      </View>
    );

  const side = { flexBasis: Math.max(widths.left, widths.right) };
  return (
    <Header
      {...props}
      options={{
        ...props.options,
        headerLeft: headerLeft && measured('left', headerLeft),
        headerRight: headerRight && measured('right', headerRight),
        headerLeftContainerStyle: [headerLeftContainerStyle, side],
        headerRightContainerStyle: [headerRightContainerStyle, side],
      }}
    />
  );
}
