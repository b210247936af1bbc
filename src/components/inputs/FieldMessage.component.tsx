/*
 * Renders the small text line under a field, in the error colour if there is an error and in grey
 * otherwise.
 */
import { StyleSheet } from 'react-native';
import { colors, theme } from '../../theme/DesignSystem';
import { VTText } from '../../theme/Typography';

export type FieldMessageProps = { error?: string | null; isErrorHidden?: boolean; hint?: string };

type Props = FieldMessageProps & { nativeID?: string };

/** The line under a field: what is wrong with its text, else a hint. */
export default function FieldMessage({ error, isErrorHidden, hint, nativeID }: Props) {
  // Without a hint, an error that is absent, empty or hidden leaves nothing to render, so no blank
  // line takes up height.
  if (!hint && (!error || isErrorHidden)) return null;
  return (
    <VTText
      accessibilityLiveRegion="polite"
      nativeID={nativeID}
      size={3}
      style={[styles.message, { color: error ? theme.errorColor : colors.colorGray80 }]}
    >
      {error || hint}
    </VTText>
  );
}

const styles = StyleSheet.create({
  message: { minHeight: 12, marginTop: 4, lineHeight: 12, letterSpacing: 0, textAlign: 'left' },
});
