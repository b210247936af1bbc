/*
 * Renders one contact as a swipeable row and turns touches into the actions passed in by the list.
 * Edit mode switches what the row does: outside it, a press opens the contact and a hold begins a
 * selection; inside it, both toggle the contact. The leading part follows suit, an avatar or a
 * checkbox. The row keeps no state, so the selection has to come back through its props.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import Checkbox from '../../components/Checkbox.component';
import Chip from '../../components/Chip.component';
import ListItem from '../../components/listItem/ListItem.component';
import { LeadingAvatar } from '../../components/listItem/ListItemParts';
import ListItemSwipeableButton from '../../components/listItem/ListItemSwipeableButton.component';
import Pressable from '../../components/Pressable.component';
import { triggerHaptic } from '../../host/haptics';
import { translate } from '../../i18n/translate';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { colors, spacing } from '../../theme/DesignSystem';
import { useTheme } from '../../theme/ThemeContext';
import { getContactTypeColors, getContactTypeLabel } from '../contactTypeUtils';
import type { ListedContact } from './contactsListQuery';
import { describeContact } from './describeContact';

const CHECKBOX_SIZE = 40;
const CHECK_SIZE = 36;
const SWIPE_SOURCE = `${AnalyticsEvents.CONTACT_LIST} ${AnalyticsEvents.SWIPE_ACTION}`;

/**
 * The actions receive the contact as an argument, so a list can hand the same functions to all its
 * rows. Deleting needs just the id.
 */
export interface ContactRowActions {
  onOpen: (contact: ListedContact) => void;
  /** Toggles the contact's selection. */
  onToggle: (contact: ListedContact) => void;
  /** Begins a selection with the contact. */
  onStartSelection: (contact: ListedContact) => void;
  onAssignType: (contact: ListedContact) => void;
  onDelete: (id: string) => void;
}

interface Props extends ContactRowActions {
  contact: ListedContact;
  /** The names of the contact's tags that the search has found. */
  foundTags?: string[];
  canDelete: boolean;
  isEditMode: boolean;
  /**
   * Decides the checkbox and the background, and whether the next press gives haptic feedback.
   */
  isSelected: boolean;
}

const trackSwipe = () =>
  Analytics.trackEvent(`${AnalyticsEvents.CONTACTS} ${AnalyticsEvents.LIST_ITEM_SWIPED}`);

/**
 * The chip has its own press area inside the row, for changing the type. The hit slop extends that
 * area above and below without making the row taller.
 */
function TypeChip({ type, onPress }: { type: string; onPress: () => void }) {
  const theme = useTheme();
  return (
    <View style={styles.type}>
      <Pressable hitSlop={{ top: spacing.s4, bottom: spacing.s4 }} onPress={onPress} type="opacity">
        <Chip
          backgroundColor={getContactTypeColors(type, theme)}
          hasSlimPadding
          shouldIgnoreHighContrast
          shouldShowStatusDot
          text={getContactTypeLabel(type)}
        />
      </Pressable>
    </View>
  );
}

/** A contact in the list: opened by a press, or selected by it while several are being chosen. */
function ContactsListItem(props: Props) {
  const { contact, isEditMode, isSelected, onToggle } = props;
  const { title, subtitle } = describeContact(contact);

  // The feedback marks selecting, not deselecting, so it depends on the state before the toggle.
  // An unselected contact vibrates and is then toggled; a selected one is just toggled.
  const press = () => {
    if (!isEditMode) return props.onOpen(contact);
    if (!isSelected) triggerHaptic('impactMedium');
    onToggle(contact);
  };
  // In edit mode a selection already exists, so a hold counts as a press instead of starting a new
  // one.
  const hold = () => {
    if (isEditMode) return press();
    triggerHaptic('impactMedium');
    props.onStartSelection(contact);
  };

  // Outside edit mode a plain tap on the avatar already runs the hold handler, so it begins a
  // selection without a long press. In edit mode the checkbox does the same as a press on the row.
  const leading = isEditMode ? (
    <Pressable accessibilityLabel={title} onPress={press} style={styles.checkbox}>
      <Checkbox checkSize={CHECK_SIZE} checked={isSelected} isRound size={CHECKBOX_SIZE} />
    </Pressable>
  ) : (
    <Pressable accessibilityLabel={title} onPress={hold}>
      <LeadingAvatar contact={contact} />
    </Pressable>
  );
  // The two buttons are handed over as one set: the row gets both when deletion is allowed and no
  // selection is going on, and otherwise neither. As array elements they need keys.
  const swipeButtons = [
    <ListItemSwipeableButton
      color={colors.colorGray100}
      key="edit"
      label={translate('edit')}
      onPress={() =>
        NavigationShortcuts.showEditContactDetails({ kid: contact.id, title: translate('editContact') })
      }
      testID="edit-button"
      trackId={AnalyticsEvents.EDIT_CONTACT}
      trackMeta={{ source: SWIPE_SOURCE }}
    />,
    <ListItemSwipeableButton
      color={colors.colorDarkRed}
      key="delete"
      label={translate('delete')}
      onPress={() => props.onDelete(contact.id)}
      testID="delete-button"
    />,
  ];
  // The contact's id serves as recycling key, to tell apart the contacts that a reused row shows
  // one after another. A contact without a type gets no chip.
  return (
    <ListItem
      accessibilityLabel={title}
      backgroundColor={isSelected ? colors.colorGray10 : colors.colorWhite}
      description={subtitle}
      isRecycler
      leading={leading}
      onLongPress={hold}
      onPress={press}
      onSwipe={trackSwipe}
      recyclingKey={contact.id}
      rightButtons={props.canDelete && !isEditMode ? swipeButtons : undefined}
      subItemIcon="tag"
      subItems={props.foundTags}
      testID={title}
      title={title}
      trailing={
        contact.contactType && (
          <TypeChip onPress={() => props.onAssignType(contact)} type={contact.contactType} />
        )
      }
      transparent
    />
  );
}

/**
 * The memo compares props by identity. A row is skipped while its contact, found tags and flags
 * are the same, but a callback or tag array created anew on each render would make every row
 * render again.
 */
export default memo(ContactsListItem);

const styles = StyleSheet.create({
  checkbox: { alignItems: 'center', paddingVertical: spacing.s3 },
  type: { justifyContent: 'center', marginLeft: spacing.s1 },
});
