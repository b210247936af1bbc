/*
 * Shows labels as chips that wrap over several rows and sums up those beyond a limit as a count.
 * The count is either one more chip or, with isTag, a line of text below the chips. Without labels
 * nothing is rendered.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { translate } from '../../i18n/translate';
import { colors, spacing } from '../../theme/DesignSystem';
import type { RecordingProps } from '../../theme/recordingAttributes';
import { Typography } from '../../theme/Typography';
import Chip from '../Chip.component';
import type { IconName } from '../iconGlyphMap';

const NO_LABELS: readonly string[] = [];

type Props = RecordingProps & {
  chipLabels?: readonly string[];
  /** Further labels are only counted. Below 1 or absent, every label is shown. */
  maxNumberOfItems?: number;
  /** Counts the rest in a line below instead of in a chip. */
  isTag?: boolean;
  icon?: IconName;
  hasSlimPadding?: boolean;
};

function ChipGroup(props: Props) {
  const { chipLabels = NO_LABELS, maxNumberOfItems = 0, isTag = false, icon, hasSlimPadding = true } = props;
  const { fsClass, fsTagName, fsAttributes } = props;
  if (chipLabels.length === 0) return null;

  // Five labels with a limit of 3 give three chips and a remainder of 2. A limit of 5 or more
  // gives a remainder of 0, and no count appears.
  const shown = maxNumberOfItems >= 1 ? chipLabels.slice(0, maxNumberOfItems) : chipLabels;
  const remainder = chipLabels.length - shown.length;
  // Label chips and the count share this look. Labels are keyed by position because the same text
  // may occur twice, and "remainder" cannot clash with a number.
  const chip = (text: string, key: string, glyph?: IconName) => (
    <View key={key} style={styles.holder}>
      <Chip
        color={colors.colorGray20}
        fsAttributes={fsAttributes}
        fsClass={fsClass}
        fsTagName={fsTagName}
        hasSlimPadding={hasSlimPadding}
        icon={glyph}
        shouldIgnoreHighContrast
        text={text}
      />
    </View>
  );
  return (
    <View style={styles.group}>
      <View style={styles.chips}>
        {shown.map((text, position) => chip(text, String(position), icon))}
        {remainder > 0 &&
          !isTag &&
          chip(translate('chips.remainder', { count: remainder }), 'remainder', 'add')}
      </View>
      {remainder > 0 && isTag && (
        <Typography.caption color={colors.colorLink} style={styles.remainder}>
          {translate('chips.moreTags', { count: remainder })}
        </Typography.caption>
      )}
    </View>
  );
}

/**
 * Renders again only when a prop differs by identity, so a caller gains from this by passing the
 * same chipLabels array, and a label pushed into that array would not show up.
 */
export default memo(ChipGroup);

const styles = StyleSheet.create({
  group: { flexShrink: 1 },
  chips: { flexGrow: 1, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-start' },
  holder: { maxWidth: '100%', padding: spacing.s0, paddingLeft: 0 },
  remainder: { marginTop: 8, lineHeight: 16 },
});
