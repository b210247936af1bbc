/*
 * Renders a cancelable chip for a draft's attachment and leaves the removal itself to
 * `onCancelPress`, since it holds no state of its own.
 */
import { StyleSheet } from 'react-native';
import CancelableChip from '../../components/CancelableChip.component';
import type { IconName } from '../../components/iconGlyphMap';
import { spacing } from '../../theme/DesignSystem';
import type { VCardAttachment } from '../timelineTypes';

interface Props {
  vCardPreview?: VCardAttachment;
  text?: string;
  iconName?: IconName;
  iconColor?: string;
  onCancelPress: () => void;
}

/** The chip of an attached business card or, with `text`, of an invoice link. */
export function ChatVCardPreview({
  vCardPreview,
  text = vCardPreview?.filename,
  iconName = 'contacts_tabbar_active',
  iconColor,
  onCancelPress,
}: Props) {
  // The text falls back to the card's filename only when `text` is undefined. With neither, or
  // with an empty string, no chip is drawn.
  if (!text) return null;
  return (
    <CancelableChip
      color={iconColor}
      icon={iconName}
      onCancel={onCancelPress}
      style={styles.chip}
      text={text}
    />
  );
}

const styles = StyleSheet.create({ chip: { marginTop: spacing.s1, marginLeft: spacing.s1 } });
