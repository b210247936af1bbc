/*
 * Shows the first address line as a pressable row and, on press, opens a full-screen sheet with
 * the place search. The sheet ends by a picked suggestion, by accepted custom text or by Done, and
 * each way both closes it and reports through a callback from the props. No selection is stored
 * here, so the row shows a new address only once the parent passes a new currentSelection.
 */
import { Keyboard, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { translate } from '../../i18n/translate';
import { colors, spacing } from '../../theme/DesignSystem';
import Icon from '../Icon.component';
import { BottomSheetService } from '../overlays/BottomSheetService';
import Pressable from '../Pressable.component';
import { AddressAutoCompleteSelectContainer } from './AddressAutoCompleteSelect.container';
import FloatingLabel from './FloatingLabel.component';
import { getLabelColor, getPosition } from './inputHelpers';
import type { Place } from './placeSearch';
import { SelectContainer, SelectText } from './Select.component';

type Props = {
  /** The first line of the address. */
  currentSelection?: string | null;
  placesAutoCompleteKey: string;
  placeholder?: string;
  isOneLine?: boolean;
  /** Shows the label only while the field is empty. */
  shouldHideFloatingLabel?: boolean;
  shouldShowIcon?: boolean;
  style?: StyleProp<ViewStyle>;
  onSelect: (place: Place, mainText: string) => void;
  onCustomAddressSelect: (text: string) => void;
  /** The search was ended with Done, with the address unchanged or emptied; the flag asks to keep it. */
  handleDone: (shouldKeep: boolean) => void;
};

/** The first line of an address: it looks like a text field and opens the address search. */
export default function AddressAutoCompleteInput(props: Props) {
  const { currentSelection, placeholder, shouldHideFloatingLabel, shouldShowIcon, onSelect } = props;
  const isEmpty = !currentSelection;

  const openSearch = () => {
    Keyboard.dismiss();
    const shown = currentSelection ?? '';
    // Mirrors the search text of the sheet: onQuery writes it and dismissAction reads it, so a
    // plain variable does and no render is needed. It must start as the shown address, because
    // onQuery reports only changes, and Done without any typing has to compare as unchanged.
    let query = shown;
    BottomSheetService.showBottomSheet({
      fullScreen: true,
      dismissLabel: translate('done'),
      dismissAction: ({ closeBottomSheet }) => {
        const typed = query.trim();
        // Text counts as a custom address only if it differs after trimming. With "1 Main St"
        // shown, "2 Main St" goes to onCustomAddressSelect, "1 Main St " ends in handleDone(true),
        // and an emptied search in handleDone(false).
        if (typed && typed !== shown.trim()) props.onCustomAddressSelect(typed);
        else props.handleDone(typed !== '');
        closeBottomSheet();
      },
      renderContent: ({ closeBottomSheet }) => (
        <AddressAutoCompleteSelectContainer
          currentSelection={currentSelection}
          isOneLine={props.isOneLine}
          onAddressSelect={(place, mainText) => {
            closeBottomSheet();
            // A lookup can end without a place. The sheet has closed by then, and the address
            // stays as it was.
            if (place) onSelect(place, mainText);
          }}
          onCustomAddressSelect={(text) => {
            props.onCustomAddressSelect(text);
            closeBottomSheet();
          }}
          onQuery={(text) => {
            query = text;
          }}
          placesAutoCompleteKey={props.placesAutoCompleteKey}
        />
      ),
    });
  };

  return (
    <Pressable
      accessibilityLabel={[placeholder, currentSelection].filter(Boolean).join(', ')}
      onPress={openSearch}
      type="opacity"
    >
      <SelectContainer style={[styles.row, props.style]}>
        {shouldShowIcon && (
          <View style={styles.icon}>
            <Icon color={colors.colorGray90} name="location-filled" size={16} />
          </View>
        )}
        {Boolean(placeholder) && (isEmpty || !shouldHideFloatingLabel) && (
          <FloatingLabel
            color={getLabelColor(false, !isEmpty)}
            indent={shouldShowIcon && isEmpty ? spacing.s3 : undefined}
            position={getPosition(currentSelection)}
          >
            {placeholder}
          </FloatingLabel>
        )}
        <SelectText>{currentSelection || ' '}</SelectText>
      </SelectContainer>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { paddingRight: spacing.s1 },
  icon: { paddingLeft: spacing.s1 },
});
