/*
 * Lays out the e-mail composer: recipient, sender, subject, text, attachments and a bar of
 * actions. It keeps no draft of its own; values come in through the props and changes go out
 * through their callbacks. While a recipient is being searched, a contact list takes the place of
 * everything below the recipient row, and the choice goes to the recipient's own handler. The
 * covered fields stay mounted, so they come back as they were.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { ActionBar, BarButton } from '../../components/ActionBar.component';
import CancelableChip from '../../components/CancelableChip.component';
import Chip from '../../components/Chip.component';
import Select from '../../components/inputs/Select.component';
import type { SelectOption } from '../../components/inputs/SelectOption';
import Page from '../../components/Page.component';
import ContactsSearchableList from '../../contacts/pickers/ContactsSearchableList.component';
import NewContactsSearchableList from '../../contacts/pickers/NewContactsSearchableList.component';
import { FeatureFlags } from '../../flags/featureFlags';
import { useIsFeatureFlagEnabled } from '../../flags/useIsFeatureFlagEnabled';
import type { Schema } from '../../generated/operations.generated';
import { translate } from '../../i18n/translate';
import { getMoneyIcon } from '../../money/moneyIcons';
import { spacing } from '../../theme/DesignSystem';
import { Editor } from '../html/Editor.component';
import type { EditorController } from '../html/EditorController';
import { EmailInput, FieldRow } from './EmailInput.component';
import type { Recipient } from './useRecipient';

const SUBJECT_LIMIT = 232;
/** About four lines. */
const MIN_TEXT_HEIGHT = 96;

interface Props {
  toRow: Recipient;
  from: SelectOption;
  /**
   * With fewer than two options the select is disabled, so the owner has to set a fitting `from`
   * itself.
   */
  fromOptions: SelectOption[];
  /**
   * Called only with a real option; an empty selection is dropped before it gets here.
   */
  onSelectFrom: (from: SelectOption) => void;
  subject: string;
  onChangeTextSubjectField: (subject: string) => void;
  editorProps: EditorController['editorProps'];
  attachments: Schema['UploadedFile'][];
  /**
   * Only disables the contact card button. The chips come from the list above, so the owner has to
   * keep the two in step.
   */
  hasAttachments: boolean;
  /**
   * Gets the uploaded file's id, which is also the key of its chip, so ids must not repeat within
   * the list.
   */
  removeAttachment: (fileId: number) => void;
  /** Absent when the account has no appointment types. */
  showAppointmentTypes?: () => void;
  /**
   * Pressed through the contact card button. It is given no file, so the owner decides what is
   * attached.
   */
  addAttachment: () => void;
  showTemplates: () => void;
  showEditInvoice: () => void;
}

function ToRow({ to, displayName, toFieldError, cancelChip, onChangeTextToField }: Recipient) {
  const label = translate('email.to');
  if (displayName)
    return (
      <FieldRow label={label} testID="testid-to-input">
        <Chip
          onCancel={cancelChip}
          shouldCenterChip
          shouldShowCancel
          style={styles.chip}
          text={to ? `${displayName} (${to})` : displayName}
        />
      </FieldRow>
    );
  // An address typed without a name stays editable here. The error is a mere flag, and only this
  // form turns it into a message; the chip shows none.
  return (
    <EmailInput
      autoCapitalize="none"
      autoCorrect={false}
      error={toFieldError ? translate('validEmail') : undefined}
      field="to"
      keyboardType="email-address"
      label={label}
      onChangeText={onChangeTextToField}
      placeholder={translate('email.toPlaceholder')}
      testID="testid-to-input"
      value={to}
    />
  );
}

/**
 * The recipient's number decides what is offered. With null the card button is missing and the
 * invoice button is disabled, as null counts as 0. With 0 or less the card button is there but
 * invoices stay disabled, and a number such as 7 allows both. An attachment disables the card
 * button in any case, while templates depend on nothing.
 */
function Actions({ toRow: { recipient }, hasAttachments, ...actions }: Props) {
  return (
    <ActionBar>
      {actions.showAppointmentTypes && (
        <BarButton
          accessibilityLabel={translate('chatInput.bookingLink')}
          name="appointment"
          onPress={actions.showAppointmentTypes}
        />
      )}
      {recipient !== null && (
        <BarButton
          accessibilityLabel={translate('chatInput.card')}
          disabled={hasAttachments}
          name="contact_card"
          onPress={actions.addAttachment}
        />
      )}
      <BarButton
        accessibilityLabel={translate('chatInput.template')}
        name="templates"
        onPress={actions.showTemplates}
      />
      <BarButton
        accessibilityLabel={translate('chatInput.invoice')}
        disabled={(recipient ?? 0) <= 0}
        name={getMoneyIcon('invoice')}
        onPress={actions.showEditInvoice}
      />
    </ActionBar>
  );
}

export function EmailScreen(props: Props) {
  const { toRow, fromOptions } = props;
  // Both lists have to accept the same props, since they are rendered by one element below. If the
  // flag changes during a search, React mounts the other list afresh.
  const ContactsList = useIsFeatureFlagEnabled(FeatureFlags.DIALER_IMPROVED)
    ? NewContactsSearchableList
    : ContactsSearchableList;
  // The typed address is also the search text. An empty one leaves the whole composer in sight,
  // even when searching is enabled.
  const isSearching = toRow.isSearchEnabled && toRow.to !== '';
  // The recipient row stays in the same place of the tree in both states, so its field is not
  // remounted and keeps the focus when the first letter opens the list. "handled" lets a tap on a
  // control in the scrolled fields take effect while the keyboard is open.
  return (
    <Page>
      {/* On a small phone the fields scroll, so that the keyboard leaves some lines of the text in sight. */}
      <ScrollView keyboardShouldPersistTaps="handled" style={styles.fields}>
        <ToRow {...toRow} />
        <View style={isSearching && styles.hidden}>
          <FieldRow label={translate('email.from')} testID="testid-from-input">
            <View style={styles.fill}>
              <Select
                block
                disableDeselect
                isDisabled={fromOptions.length < 2}
                onSelect={(option) => option && props.onSelectFrom(option)}
                options={fromOptions}
                selected={props.from}
              />
            </View>
          </FieldRow>
          <EmailInput
            field="subject"
            maxLength={SUBJECT_LIMIT}
            onChangeText={props.onChangeTextSubjectField}
            placeholder={translate('email.subject')}
            testID="testid-subject-input"
            value={props.subject}
          />
        </View>
      </ScrollView>
      {isSearching && (
        <ContactsList
          addQueryAsEmail={translate('email.newAddress')}
          hideNativeContactLink
          onSelect={toRow.handleContactSelect}
          query={toRow.to}
          type="email"
        />
      )}
      {/* Hidden, not unmounted: the editor keeps its cursor and its undo history. */}
      <View style={isSearching ? styles.hidden : styles.grow}>
        <View style={styles.text}>
          <Editor {...props.editorProps} />
        </View>
        {props.attachments.map(({ id, fileName }) => (
          <CancelableChip
            icon="contacts_tabbar_active"
            key={id}
            onCancel={() => props.removeAttachment(id)}
            style={styles.attachment}
            text={fileName ?? ''}
          />
        ))}
        <Actions {...props} />
      </View>
    </Page>
  );
}

/**
 * The fields and the text share the height. A ScrollView grows by default, so `fields` turns that
 * off and may only shrink, down to 48 points, while `text` starts at its minimum and takes the
 * space left over. `hidden` takes a view out of the layout without unmounting it.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  grow: { flexGrow: 1 },
  hidden: { display: 'none' },
  fields: { flexGrow: 0, flexShrink: 1, minHeight: 48 },
  text: { flexGrow: 1, flexBasis: MIN_TEXT_HEIGHT, minHeight: MIN_TEXT_HEIGHT },
  chip: { flexShrink: 1 },
  attachment: { marginHorizontal: spacing.s3, marginBottom: spacing.s1 },
});
