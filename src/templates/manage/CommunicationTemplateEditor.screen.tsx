/*
 * Lays out the template editor without state of its own: values come in through `template`, and
 * edits go out through `onChange` to the container. The title is followed either by subject and
 * HTML editor or by a plain text body with a counter, depending on whether `editorProps` is given.
 * The bar below inserts booking links and merge fields, or deletes, through callbacks that the
 * container supplies.
 */
import { StyleSheet, TextInput, View } from 'react-native';
import { ActionBar, BarButton } from '../../components/ActionBar.component';
import Page from '../../components/Page.component';
import { EmailInput } from '../../emails/compose/EmailInput.component';
import { Editor } from '../../emails/html/Editor.component';
import type { EditorController } from '../../emails/html/EditorController';
import { translate } from '../../i18n/translate';
import { spacing, theme, tokens } from '../../theme/DesignSystem';
import { maxFontScale, Typography } from '../../theme/Typography';
import type { Template } from '../templateList';

/**
 * Serves both `maxLength` and the counter. The counter takes the error style on reaching the
 * limit, not past it: 669 is still subtle, 670 is not.
 */
const TEXT_LIMIT = 670;

interface Props {
  template: Template;
  /**
   * Gets only the field that changed, so the receiver has to merge it into the template rather
   * than replace the template.
   */
  onChange: (fields: Template) => void;
  /**
   * Used by the plain text body. The container inserts text at the last range reported here.
   */
  onSelectionChange: (selection: { start: number; end: number }) => void;
  /** Given for an e-mail template. */
  editorProps?: EditorController['editorProps'];
  /**
   * Left out when there are no appointment types; the button is then not shown.
   */
  showAppointmentTypes?: () => void;
  showMergeFields: () => void;
  onDelete?: () => void;
}

function TextBody({ template, onChange, onSelectionChange }: Props) {
  // Null becomes an empty string, so that the input stays controlled and the counter has a length
  // to show.
  const content = template.content ?? '';
  const placeholder = translate('communicationTemplates.editorScreen.inputBodyPlaceholder');
  return (
    <>
      <TextInput
        accessibilityLabel={placeholder}
        maxFontSizeMultiplier={maxFontScale}
        maxLength={TEXT_LIMIT}
        multiline
        onChangeText={(text) => onChange({ content: text })}
        onSelectionChange={({ nativeEvent }) => onSelectionChange(nativeEvent.selection)}
        placeholder={placeholder}
        placeholderTextColor={theme.textColorMuted}
        style={styles.body}
        value={content}
      />
      <Typography.caption style={styles.counter} type={content.length >= TEXT_LIMIT ? 'error' : 'subtle'}>
        {`${content.length}/${TEXT_LIMIT}`}
      </Typography.caption>
    </>
  );
}

export function CommunicationTemplateEditorScreen(props: Props) {
  const { template, onChange, editorProps, showAppointmentTypes, onDelete } = props;
  return (
    <Page>
      <EmailInput
        autoFocus
        field="title"
        label={translate('communicationTemplates.editorScreen.inputTitle')}
        onChangeText={(title) => onChange({ title })}
        value={template.title ?? ''}
      />
      {editorProps ? (
        <>
          <EmailInput
            field="subject"
            label={translate('communicationTemplates.editorScreen.inputSubject')}
            onChangeText={(subject) => onChange({ subject })}
            value={template.subject ?? ''}
          />
          <Editor {...editorProps} />
        </>
      ) : (
        <TextBody {...props} />
      )}
      <ActionBar>
        {showAppointmentTypes && (
          <BarButton
            accessibilityLabel={translate('chatInput.bookingLink')}
            name="appointment"
            onPress={showAppointmentTypes}
          />
        )}
        <BarButton
          accessibilityLabel={translate('chatInput.mergeField')}
          name="merge_field"
          onPress={props.showMergeFields}
        />
        <View style={styles.gap} />
        {onDelete && (
          <BarButton
            accessibilityLabel={translate('communicationTemplates.deleteTitle')}
            name="trash"
            onPress={onDelete}
          />
        )}
      </ActionBar>
    </Page>
  );
}

/**
 * `gap` takes up the free width and so pushes the delete button to the far end.
 * `textAlignVertical` is there for Android, which otherwise centres multiline text vertically.
 */
const styles = StyleSheet.create({
  body: {
    flex: 1,
    padding: spacing.s3,
    textAlignVertical: 'top',
    color: theme.inputTextColor,
    fontFamily: theme.fontFamily,
    fontSize: Number(tokens.fontSizeMd),
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  counter: { alignSelf: 'flex-end', marginHorizontal: spacing.s3, marginBottom: spacing.s1 },
  gap: { flex: 1 },
});
