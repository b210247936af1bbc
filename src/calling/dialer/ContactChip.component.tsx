/*
 * Shows a chip with the name of the contact behind a typed number, and renders nothing as long as
 * there is no such name. The text is formatted, looked up as an observable and read through
 * `useObservable`, so a later change of the owner can update the chip.
 */
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import Chip from '../../components/Chip.component';
import { observeNumberOwner } from '../../contacts/numberOwners';
import { useObservable } from '../../database/useObservable';
import { isFreeText } from '../../formatting/callNumbers';
import { getContactDisplayName } from '../../formatting/contactNames';
import { formatTransactionalPhoneNumber } from '../../formatting/transactionalNumber';
import { colors, spacing } from '../../theme/DesignSystem';
import { useTheme } from '../../theme/ThemeContext';

const observeOwner = (text: string) =>
  observeNumberOwner(formatTransactionalPhoneNumber(text), { orDeleted: true });

/** The name of the contact who owns the typed number. */
export function ContactChip({ contactQuery }: { contactQuery: string }) {
  const theme = useTheme();
  // Free text is not looked up at all. The memo keeps one observable per text, where a plain call
  // would create a new one on each render.
  const owner = useMemo(() => (isFreeText(contactQuery) ? null : observeOwner(contactQuery)), [contactQuery]);
  const contact = useObservable(owner).value;
  const name = contact && getContactDisplayName({ contact });
  if (!name) return null;
  return (
    <View style={styles.area}>
      <Chip
        color={theme.colors.gray30}
        customTextColor={colors.colorBlack}
        hasSlimPadding
        shouldCenterChip
        text={name}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1, justifyContent: 'flex-end', paddingBottom: spacing.s3 },
});
