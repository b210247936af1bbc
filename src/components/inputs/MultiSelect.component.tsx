/*
 * Shows the chosen values as chips and, when editable, wraps them in a button that opens a
 * checklist in a bottom sheet. Opening the sheet turns options and selection into a list of marks,
 * which the checklist replaces on each press. The parent hears nothing of these presses: it
 * receives the new selection on Done, or an empty one on Reset.
 */
import { Keyboard, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { translate } from '../../i18n/translate';
import { theme } from '../../theme/DesignSystem';
import type { RecordingProps } from '../../theme/recordingAttributes';
import { BottomSheetService } from '../overlays/BottomSheetService';
import Pressable from '../Pressable.component';
import ChipGroup from './ChipGroup.component';
import FloatingLabel from './FloatingLabel.component';
import { getLabelColor, getPosition } from './inputHelpers';
import MultiSelectList from './MultiSelectList.component';
import { getMarkedValues, markOptions } from './multiSelectMarks';
import { SelectChevron, SelectContainer } from './Select.component';

type Props = RecordingProps & {
  options?: readonly string[];
  selectedOptions?: readonly string[];
  /**
   * Receives the complete new selection, not the difference from the old one.
   */
  setSelectedItems?: (values: string[]) => void;
  isEditable?: boolean;
  label?: string;
  /** The title of the sheet. */
  topBarTitle?: string;
  style?: StyleProp<ViewStyle>;
};

/** The chosen values as chips; an editable field opens a checklist of all of them. */
export default function MultiSelect(props: Props) {
  const {
    options = [],
    selectedOptions = [],
    setSelectedItems,
    isEditable = false,
    label,
    topBarTitle,
  } = props;
  const hasValues = selectedOptions.length > 0;

  const openSheet = () => {
    Keyboard.dismiss();
    // A plain variable shared by the closures below, made anew at each opening. Marks from a sheet
    // that was closed without Done are therefore dropped.
    let marked = markOptions(options, selectedOptions);
    BottomSheetService.showBottomSheet({
      header: {
        title: topBarTitle,
        left: { label: translate('reset'), action: () => setSelectedItems?.([]) },
        right: {
          label: translate('done'),
          isImmediate: true,
          // The marks are read when Done is pressed, not when the sheet is opened, so the latest
          // ones count.
          action: () => setSelectedItems?.(getMarkedValues(marked)),
        },
      },
      renderContent: () => (
        <MultiSelectList
          onSelect={(changed) => {
            // Passes the checklist's state out to the Done action. Without this, Done would report
            // the selection the sheet was opened with.
            marked = changed;
          }}
          options={marked}
        />
      ),
    });
  };

  // Both variants share this content. A read-only field keeps its label floating even with no
  // values, and has no chevron.
  const content = (
    <View style={[styles.content, hasValues && styles.padded, isEditable && styles.editable]}>
      {Boolean(label) && (
        <FloatingLabel
          color={getLabelColor(false, hasValues)}
          position={getPosition('', hasValues || !isEditable)}
          style={!isEditable && styles.readOnlyLabel}
        >
          {label}
        </FloatingLabel>
      )}
      <View style={styles.chips}>
        <ChipGroup
          chipLabels={selectedOptions}
          fsAttributes={props.fsAttributes}
          fsClass={props.fsClass}
          fsTagName={props.fsTagName ?? 'multiselect-chip-group'}
          hasSlimPadding={false}
        />
      </View>
      {isEditable && <SelectChevron />}
    </View>
  );
  // Without the surrounding Pressable, a read-only field cannot open the sheet.
  if (!isEditable) return content;
  // The spoken label joins the field's name and its values, for example "Trades, Roofing,
  // Painting"; an empty label is skipped.
  return (
    <Pressable
      accessibilityLabel={[label, ...selectedOptions].filter(Boolean).join(', ')}
      onPress={openSheet}
      style={props.style}
      testID={`multiselect:${label ?? ''}`}
      type="opacity"
    >
      <SelectContainer>{content}</SelectContainer>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  content: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  padded: { padding: 6 },
  editable: { minHeight: 44 },
  readOnlyLabel: { left: 6, marginVertical: 8 - (theme.inputTextPadding - theme.inputBorderRadius) },
  chips: { flex: 1, flexDirection: 'row', flexWrap: 'wrap' },
});
