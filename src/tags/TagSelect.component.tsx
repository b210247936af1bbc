/*
 * Shows a contact's tags as chips, and opens a bottom sheet with the tag list when pressed. An
 * editable field opens `showTagSheet`, which gathers the marks while the user taps and hands over
 * the selection when Done is pressed. A read-only field opens the same list without a header or
 * any way to change it. The sheet changes nothing in this component itself: new chips appear when
 * the parent passes a new selection.
 */
import { Keyboard, StyleSheet, View } from 'react-native';
import { Analytics } from '../analytics/Analytics';
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import { eventName } from '../analytics/eventName';
import ChipGroup from '../components/inputs/ChipGroup.component';
import { SelectChevron, SelectContainer, SelectHeader } from '../components/inputs/Select.component';
import { BottomSheetService } from '../components/overlays/BottomSheetService';
import Pressable from '../components/Pressable.component';
import { translate } from '../i18n/translate';
import { NavigationShortcuts } from '../navigation/NavigationShortcuts';
import { spacing } from '../theme/DesignSystem';
import { markTags, selectedTags, type TagOption } from './tagOptions';
import TagSelectList from './TagSelectList.component';

const MAX_CHIPS = 6;
const OPEN_DELAY_MS = 200;

interface TagSheet {
  title?: string;
  options: readonly TagOption[];
  selected: readonly TagOption[];
  /** The analytics source of the Manage link. */
  source: string;
  /**
   * Called by the Done button alone, with the tags that are marked at that moment.
   */
  onDone: (selected: TagOption[]) => void;
  /** Follows every tap, also if the sheet is then cancelled. */
  onChange?: (selected: TagOption[]) => void;
}

/** The sheet in which a contact's tags are chosen. */
export function showTagSheet({ title, options, selected, source, onDone, onChange }: TagSheet): void {
  // Holds the current marks outside React. `TagSelectList` has its own state for display and
  // reports each change to `handleSelect`, while the header's Done action is created before the
  // first tap. Because that action reads this variable when it runs, it returns the latest marks
  // and not the initial ones.
  let marked = markTags(options, selected);
  // Gets the whole list with its marks, whereas `onChange` is given the selected tags.
  const handleSelect = (changed: TagOption[]) => {
    marked = changed;
    onChange?.(selectedTags(changed));
  };
  const manageTags = () => {
    NavigationShortcuts.showTagsList();
    Analytics.trackClick(AnalyticsEvents.MANAGE_TAGS, { source });
  };
  BottomSheetService.showBottomSheet({
    delayOpen: OPEN_DELAY_MS,
    fullScreen: true,
    header: {
      title,
      left: { label: translate('manageTags.link'), action: manageTags },
      right: { label: translate('done'), isImmediate: true, action: () => onDone(selectedTags(marked)) },
    },
    // Reads `marked` at each call, so content that is mounted again starts from the current marks.
    renderContent: () => <TagSelectList isEditable onSelect={handleSelect} options={marked} />,
  });
}

function showReadOnlyTags(options: TagOption[]): void {
  const { CONTACT_RECORD, EDIT_DETAILS, CLICKED_TAG_DETAILS } = AnalyticsEvents;
  Analytics.trackEvent(eventName(CONTACT_RECORD, EDIT_DETAILS, CLICKED_TAG_DETAILS));
  BottomSheetService.showBottomSheet({
    delayOpen: OPEN_DELAY_MS,
    fullScreen: true,
    renderContent: () => <TagSelectList options={options} />,
  });
}

interface Props {
  /**
   * The choices when editing. A read-only sheet lists all of these, whatever `selectedOptions`
   * holds.
   */
  options: readonly TagOption[];
  selectedOptions?: readonly TagOption[];
  /**
   * Receives the complete new selection, not the difference from the old one.
   */
  setSelectedItems?: (tags: TagOption[]) => void;
  isEditable?: boolean;
  label?: string;
  topBarTitle?: string;
}

/** A contact's tags as chips; a press opens the whole list. */
export default function TagSelect(props: Props) {
  const { options, selectedOptions = [], setSelectedItems, isEditable = false, label, topBarTitle } = props;
  // A missing name becomes an empty string, which the accessibility label below filters out. That
  // label names all the selected tags, while the number of chips is limited by `MAX_CHIPS`.
  const names = selectedOptions.map(({ name }) => name ?? '');
  const openBottomSheet = () => {
    if (!isEditable) return showReadOnlyTags([...options]);
    Keyboard.dismiss();
    showTagSheet({
      title: topBarTitle,
      options,
      selected: selectedOptions,
      source: AnalyticsEvents.EDIT_CONTACT,
      onDone: (tags) => setSelectedItems?.(tags),
    });
  };
  const chips = <ChipGroup chipLabels={names} icon="tag_reverse" maxNumberOfItems={MAX_CHIPS} />;

  // `isFocused` on the header doesn't follow the real focus here: it is true as soon as one tag is
  // selected.
  return (
    <Pressable
      accessibilityLabel={[label, ...names].filter(Boolean).join(', ')}
      onPress={openBottomSheet}
      type="opacity"
    >
      {isEditable ? (
        <SelectContainer>
          {label && <SelectHeader isFocused={names.length > 0}>{label}</SelectHeader>}
          <View style={styles.chips}>{chips}</View>
          <SelectChevron />
        </SelectContainer>
      ) : (
        chips
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  chips: {
    flex: 1,
    justifyContent: 'center',
    minHeight: 44,
    paddingHorizontal: spacing.s2,
    paddingVertical: spacing.s1,
  },
});
