/*
 * Holds the state of the editor for e-mail and text message templates and turns it into save and
 * delete actions. The opened template stays fixed as the baseline, while typed fields live in
 * `template` and an HTML body in the editor controller. Saving combines them into one input,
 * dispatches it with its baseline and closes the screen; the saga does the request. If that fails,
 * the text kept in `unsavedTemplates` is taken over when the template is opened again.
 */
import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { useAppointmentTypes } from '../../appointments/appointmentQueries';
import { AppointmentsActions } from '../../appointments/AppointmentsActions';
import { BottomSheetService } from '../../components/overlays/BottomSheetService';
import { settings } from '../../config/settings';
import { confirm } from '../../device/confirm';
import { useEditorController } from '../../emails/html/EditorController';
import { translate } from '../../i18n/translate';
import { routeParams } from '../../navigation/NavigationParameters.component';
import { NavigationService } from '../../navigation/NavigationService';
import { useAskBeforeLeaving } from '../../navigation/useAskBeforeLeaving';
import { useHeaderActions } from '../../navigation/useHeaderActions';
import { dispatch } from '../../state/access';
import { logError } from '../../utils/logError';
import { pick } from '../../utils/objects';
import { useRunOnce } from '../../utils/useRunOnce';
import { CommunicationTemplateActions, type TemplateInput } from '../CommunicationTemplateActions';
import { readMergeFields } from '../mergeFields/mergeFieldApi';
import { getLocalMergeFields } from '../mergeFields/mergeFieldHelpers';
import { showBookingLinks } from '../showBookingLinks';
import { unsavedTemplates } from '../unsavedTemplates';
import { CUSTOM, type MediaType, type Template } from '../templateList';
import { CommunicationTemplateEditorScreen } from './CommunicationTemplateEditor.screen';

/** A built-in template keeps its kind, so that the stored copy takes its place. */
const formatTemplateForCreateOrUpdate = (
  template: Template,
  mediaType: MediaType,
  editorContents: string,
): TemplateInput => ({
  id: template.templateId ?? undefined,
  mediaType: template.mediaType || mediaType,
  templateKind: template.templateKind || CUSTOM,
  title: template.title,
  subject: mediaType === 'HTML' ? template.subject : template.title,
  content: mediaType === 'HTML' ? editorContents : template.content,
});

/**
 * Records the merge fields by the text between their brackets: `[[contact.first_name]]` gives
 * `contact.first_name`. The lazy match keeps two tokens on one line apart, and null content gives
 * an empty list.
 */
function trackSave({ content, mediaType }: TemplateInput): void {
  Analytics.trackEvent(AnalyticsEvents.COMM_TEMPLATE_SAVED, {
    includedMergeFields: content?.match(/\[\[.*?\]\]|\{\{.*?\}\}/g)?.map((token) => token.slice(2, -2)) ?? [],
    includedBookingLink: Boolean(content?.includes(settings.bookingHost)),
    mediaType,
  });
}

/**
 * HTML templates offer the fields stored in the database, text messages only the two name fields
 * that are filled in locally. Choosing one hands its token to `insert`.
 */
async function showMergeFields(mediaType: MediaType, insert: (token: string) => void): Promise<void> {
  const categories = mediaType === 'HTML' ? await readMergeFields() : getLocalMergeFields();
  const items = categories.map(({ label, options }) => ({
    category: { label: label ?? '', value: label },
    options: options?.map((field) => ({
      label: field.label ?? '',
      value: field.value,
      action: () => insert(field.value ?? ''),
    })),
  }));
  Keyboard.dismiss();
  BottomSheetService.showBottomSheet({
    actionSheetSubmenu: {
      items,
      topBarTitle: translate('communicationTemplates.mergeFieldHeader'),
      topBarType: 'both',
    },
  });
}

function CommunicationTemplateEditor({
  mediaType,
  communicationTemplate = {},
}: {
  mediaType: MediaType;
  communicationTemplate?: Template;
}) {
  const isHtml = mediaType === 'HTML';
  // `useState` keeps the first value, so new route parameters cannot move the baseline that edits
  // are compared with.
  const [opened] = useState(communicationTemplate);
  // What was typed before counts as an edit of the opened template, and like one goes with the screen.
  const [unsaved] = useState(() =>
    unsavedTemplates.find(formatTemplateForCreateOrUpdate(opened, mediaType, '')),
  );
  // The kept text now belongs to this screen. It is forgotten in an effect, because rendering must
  // stay free of side effects.
  useEffect(() => {
    if (unsaved) unsavedTemplates.forget(unsaved);
  }, [unsaved]);
  const [template, setTemplate] = useState<Template>({
    ...opened,
    ...(unsaved && pick(unsaved.template, ['title', 'subject', 'content'])),
  });
  const selection = useRef({ start: 0, end: 0 });
  const { editorContents, openedContents, editorProps, insertContentAtCursor } = useEditorController(
    isHtml ? template.content : null,
  );
  useAskBeforeLeaving({ input: [template, editorContents], opened: [opened, openedContents] });
  const appointmentTypes = useAppointmentTypes();
  // `void` keeps the effect from returning the dispatch result, which React would take for a
  // cleanup function.
  useEffect(() => void dispatch(AppointmentsActions.listTypes()), []);

  // A text message has no subject input; its title is copied to `subject`, so the header's check
  // of three fields asks only for title and content.
  const input = formatTemplateForCreateOrUpdate(template, mediaType, editorContents);
  const save = useRunOnce(async () => {
    // Restored text is compared with what the failed attempt began from, not with the template as
    // opened now. Say that attempt began with content X and changed only the title, and the stored
    // content has since become Y: compared with Y, the restored X would count as a change and
    // overwrite it.
    const openedInput = unsaved?.opened ?? formatTemplateForCreateOrUpdate(opened, mediaType, openedContents);
    dispatch(CommunicationTemplateActions.createOrUpdate({ template: input, opened: openedInput }));
    trackSave(input);
    NavigationService.back();
    return true;
  });
  // Despite its name, `templateActionEnabled` disables the header's button.
  useHeaderActions({
    templateAction: save,
    templateActionEnabled: !(input.title && input.subject && input.content),
  });

  const deleteTemplateAndClose = useRunOnce(async () => {
    if (
      !(await confirm({
        title: translate('communicationTemplates.deleteTitle'),
        message: translate('communicationTemplates.deleteConfirmation'),
      }))
    )
      return false;
    // Without a `templateId` there is nothing to ask the service to delete, and the screen only
    // closes.
    if (template.templateId) {
      Analytics.trackEvent(AnalyticsEvents.COMM_TEMPLATE_DELETED);
      dispatch(CommunicationTemplateActions.delete(template.templateId));
    }
    NavigationService.back();
    return true;
  });

  const insertContent = (text: string) => {
    if (isHtml) return insertContentAtCursor(text);
    // The selected range is replaced and the cursor goes behind the new text. With `Hi !` and the
    // cursor at 3, inserting the 22 characters of `[[contact.first_name]]` moves it to 25, so a
    // second insert follows the first even if no selection event came in between.
    const { start, end } = selection.current;
    selection.current = { start: start + text.length, end: start + text.length };
    return setTemplate(({ content, ...others }) => ({
      ...others,
      content: (content ?? '').slice(0, start) + text + (content ?? '').slice(end),
    }));
  };
  return (
    <CommunicationTemplateEditorScreen
      editorProps={isHtml ? editorProps : undefined}
      onChange={(fields) => setTemplate((current) => ({ ...current, ...fields }))}
      onDelete={template.id || template.templateKind === CUSTOM ? deleteTemplateAndClose : undefined}
      onSelectionChange={(range) => (selection.current = range)}
      showAppointmentTypes={
        appointmentTypes.length > 0 ? () => showBookingLinks(appointmentTypes, insertContent) : undefined
      }
      showMergeFields={() =>
        showMergeFields(mediaType, insertContent).catch((error) =>
          logError('Unable to read the merge fields', error),
        )
      }
      template={template}
    />
  );
}

const TemplateEditor = routeParams(CommunicationTemplateEditor);

export const CommsTemplateEmail = () => <TemplateEditor mediaType="HTML" />;
export const CommsTemplateSMS = () => <TemplateEditor mediaType="PLAIN_TEXT" />;
