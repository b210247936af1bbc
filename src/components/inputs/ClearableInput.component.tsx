import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { translate } from '../../i18n/translate';
import { colors, spacing } from '../../theme/DesignSystem';
import type { RecordingProps } from '../../theme/recordingAttributes';
import Icon from '../Icon.component';
import Pressable from '../Pressable.component';
import { FIELD_HEIGHT } from './FieldFrame.component';

type Props = Omit<ViewProps, 'children'> &
  RecordingProps & {
    render?: () => ReactNode;
    onClear?: () => void;
    isClearEnabled?: boolean;
    /** Keeps the place of the button, so that fields below each other stay equally wide. */
    shouldHideClear?: boolean;
    /** The field's name, which tells the clear buttons of a form apart. */
    label?: string;
    trackId?: string;
  };

/** Any field with a clear button beside it. */
export default function ClearableInput(props: Props) {
  const {
    render,
    onClear,
    isClearEnabled = true,
    shouldHideClear = false,
    label = '',
    testID,
    trackId,
    ...others
  } = props;
  const { fsClass, fsTagName = trackId ?? testID, fsAttributes, style, ...row } = others;
  if (!isClearEnabled) return render?.();
  return (
    <View {...row} style={[styles.row, style]}>
      <View style={styles.field}>{render?.()}</View>
      <View style={styles.column}>
        {!shouldHideClear && (
          <Pressable
            accessibilityLabel={`${translate('clear')} ${label}`.trim()}
            fsAttributes={fsAttributes}
            fsClass={fsClass}
            fsTagName={fsTagName}
            onPress={() => onClear?.()}
            style={styles.button}
            testID={testID}
            trackId={trackId}
            type="opacity"
          >
            <Icon color={colors.colorGray50} name="clear" size={18} />
          </Pressable>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row' },
  field: { flex: 1 },
  column: {
    width: 30,
    // Keeps the button beside the field when a message appears below it.
    maxHeight: FIELD_HEIGHT,
    marginLeft: spacing.s2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  button: {
    width: 18 + 2 * spacing.s3,
    height: 18 + 2 * spacing.s3,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
