/*
 * Draws the form for a scanned card: the photo or a progress block on top, a warning about texts
 * that won't be saved, then one input per row. The rows belong to the parent, and each change goes
 * up as an update function for one position. Only the error of each input and the number of added
 * rows are kept here.
 */
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Analytics } from '../analytics/Analytics';
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import { eventName } from '../analytics/eventName';
import Banner from '../components/Banner.component';
import Form from '../components/Form.component';
import Icon from '../components/Icon.component';
import AddFieldButton from '../components/inputs/AddFieldButton.component';
import SnapInput from '../components/inputs/SnapInput.component';
import Pressable from '../components/Pressable.component';
import { getContactTypesForSelector } from '../contacts/contactTypeUtils';
import ChipSelect from '../contacts/edit/ChipSelect.component';
import { getSnapContactFormFieldError } from '../contacts/edit/fieldChecks';
import { Picture } from '../host/picture';
import { useAppWindow } from '../host/useAppWindow';
import { translate } from '../i18n/translate';
import { spacing } from '../theme/DesignSystem';
import { useTheme } from '../theme/ThemeContext';
import { Typography } from '../theme/Typography';
import { EMPTY_ROW, ROOM, textsWithoutRoom, withKind, type CardRow, type KindOption } from './cardRows';

/**
 * Counts only the rows added with the button, however many the card itself gave.
 */
const MOST_ADDED_ROWS = 5;
const MAX_PHOTO_HEIGHT = 400;
/** Of the window's height, so that the first rows show without scrolling. */
const PHOTO_SHARE = 0.4;

interface FieldProps {
  field: CardRow;
  options: KindOption[];
  onChangeText: (text: string) => void;
  onSelect: (kind: KindOption) => void;
}

/**
 * Holds the error in its own state because it isn't recomputed on every render: it changes only
 * when the input asks for a check or another kind is chosen.
 */
export function SnapContactField({ field, options, onChangeText, onSelect }: FieldProps) {
  // A text that was misread blocks Save from the start, so its error shows then.
  const [error, setError] = useState(() => getSnapContactFormFieldError(field));
  // Takes the row as it will be, since the field prop still holds the old text or kind when the
  // handlers run.
  const check = (row: CardRow) => setError(getSnapContactFormFieldError(row));
  return (
    <SnapInput
      error={error || undefined}
      field={field}
      handleChangeText={(contactValue, shouldCheck) => {
        // When no check is asked for, the error shown so far stays, while the new text still goes
        // to the parent.
        if (shouldCheck) check({ ...field, contactValue });
        onChangeText(contactValue);
      }}
      handleSelect={(kind) => {
        // Another kind can bring another rule for the same text, so a choice is always checked at
        // once.
        check(withKind(field, kind));
        onSelect(kind);
      }}
      options={options}
    />
  );
}

interface Props {
  uri: string;
  options: KindOption[];
  /**
   * A row is identified by its position alone, so rows may be changed in place or appended, but
   * removing or moving one would leave its input's error with a different row.
   */
  updatedFields: CardRow[];
  isLoading: boolean;
  isCreatingContact: boolean;
  contactType: string;
  /** Takes an update: the kind's sheet reports its choice long after the render that opened it. */
  setUpdatedFields: (update: (rows: CardRow[]) => CardRow[]) => void;
  setSelectedType: (type: string) => void;
  showCamera: () => void;
}

/**
 * While the card is read or the contact is saved, the progress block replaces the photo, the
 * retake button and the type chips. The rows below are drawn by the parent and stay.
 */
function TopBlock({ uri, isLoading, isCreatingContact, contactType, setSelectedType, showCamera }: Props) {
  const theme = useTheme();
  const { primary } = theme.colors;
  // A window 800 high gives a photo of 320. From 1000 upwards the limit of 400 applies.
  const height = Math.min(MAX_PHOTO_HEIGHT, useAppWindow().height * PHOTO_SHARE);
  // The chips unmount here. Because contactType lives in the parent and is their initial
  // selection, the user's choice is back when they mount again after a failed save.
  if (isLoading || isCreatingContact) {
    return (
      <View style={styles.progress}>
        <Typography.body1>{translate(isLoading ? 'snap.scanning' : 'snap.creatingContact')}</Typography.body1>
        <ActivityIndicator color={primary} size="large" />
      </View>
    );
  }
  const retake = () => {
    Analytics.trackClick(eventName(AnalyticsEvents.SCAN, AnalyticsEvents.RETAKE_PHOTO));
    showCamera();
  };
  return (
    <>
      <Picture fit="contain" style={[styles.photo, { height }]} uri={uri} />
      <Pressable onPress={retake} style={styles.retake} type="opacity">
        <Icon color={primary} name="snap" size={18} />
        <Typography.body1 color={primary}>{translate('snap.retakePhoto')}</Typography.body1>
      </Pressable>
      <ChipSelect
        initialSelection={contactType}
        options={getContactTypesForSelector(theme)}
        setSelectedType={setSelectedType}
      />
    </>
  );
}

export default function SnapContactScreen(props: Props) {
  const { options, updatedFields, setUpdatedFields } = props;
  const [addedCount, setAddedCount] = useState(0);
  // Works on the rows that the parent holds when the update runs, not on those of this render. A
  // kind chosen late in the sheet therefore doesn't undo text typed in the meantime. The other
  // rows keep their identity.
  const change = (index: number, update: (row: CardRow) => CardRow) =>
    setUpdatedFields((rows) => rows.map((row, position) => (position === index ? update(row) : row)));
  // The button shows only when there is at least one row, and it disappears after the fifth press.
  const addField = () => {
    setAddedCount(addedCount + 1);
    // The new row goes to the end, so the positions that serve as keys for the other rows don't
    // shift. EMPTY_ROW can be shared, as changes copy a row instead of writing to it.
    setUpdatedFields((rows) => [...rows, EMPTY_ROW]);
  };
  // Computed anew on each render, so the warning goes away as soon as the user gives a surplus
  // text another kind.
  const unsaved = textsWithoutRoom(updatedFields);
  return (
    <Form padded>
      <TopBlock {...props} />
      <Banner
        active={unsaved.length > 0}
        title={translate('snap.noRoom', {
          emails: ROOM.emailAddresses,
          phones: ROOM.phoneNumbers,
          faxes: ROOM.faxNumbers,
          texts: unsaved.join(', '),
        })}
        warning
      />
      {updatedFields.map((field, index) => (
        <SnapContactField
          field={field}
          key={index}
          onChangeText={(contactValue) => change(index, (row) => ({ ...row, contactValue }))}
          onSelect={(kind) => change(index, (row) => withKind(row, kind))}
          options={options}
        />
      ))}
      {updatedFields.length > 0 && addedCount < MOST_ADDED_ROWS && (
        <AddFieldButton label={translate('addField')} onPress={addField} />
      )}
    </Form>
  );
}

/**
 * The photo has no height here because TopBlock computes it from the window. Its width is 340, or
 * less where the form is narrower.
 */
const styles = StyleSheet.create({
  progress: { height: 200, alignItems: 'center', justifyContent: 'center', gap: spacing.s3 },
  photo: { alignSelf: 'center', width: 340, maxWidth: '100%', borderRadius: spacing.s2 },
  retake: { flexDirection: 'row', alignSelf: 'center', alignItems: 'center', gap: spacing.s1, minHeight: 48 },
});
