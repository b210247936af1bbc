/*
 * Draws a square or round box that is filled and ticked when checked. Sizes and colours come from
 * the theme's checkbox entry unless a prop overrides them.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '../theme/DesignSystem';
import { recordingAttributes } from '../theme/recordingAttributes';
import { useTheme } from '../theme/ThemeContext';
import Icon from './Icon.component';

type Props = { checked?: boolean; size?: number; checkSize?: number; isRound?: boolean };

/** Presentation only: the pressable parent carries the role, the name and the checked state. */
function Checkbox({ checked = false, size, checkSize, isRound }: Props) {
  const { checkbox } = useTheme().components;
  // The tick is sized from `checkSize` or else this side, less the theme's border width: a side of
  // 24 with a border of 2 gives a tick of 22. A round box draws a border of 1 but still subtracts
  // the theme's width.
  const side = size ?? checkbox.size;
  return (
    <View
      {...recordingAttributes({})}
      style={[
        styles.box,
        {
          width: side,
          height: side,
          backgroundColor: checked ? checkbox.backgroundColor : colors.colorGray10,
          borderColor: checked ? checkbox.backgroundColor : checkbox.borderColor,
          borderRadius: isRound ? side : checkbox.borderRadius,
          borderWidth: isRound ? 1 : checkbox.borderWidth,
        },
      ]}
    >
      {checked && (
        <Icon color={colors.colorWhite} name="checkmark" size={(checkSize ?? side) - checkbox.borderWidth} />
      )}
    </View>
  );
}

/**
 * The props are plain numbers and booleans, so the shallow comparison skips each render in which
 * nothing has changed.
 */
export default memo(Checkbox);

const styles = StyleSheet.create({ box: { alignItems: 'center', justifyContent: 'center' } });
