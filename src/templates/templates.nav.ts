import { translate } from '../i18n/translate';
import { PlaceholderScreen } from '../navigation/Placeholder.screen';
import { Modals, type RouteName } from '../navigation/routes';
import { backArrow, modalEntry, textButton, type HeaderParams } from '../navigation/screenEntry.component';

interface Params extends HeaderParams {
  communicationTemplate?: { title?: string; content?: string; mediaType?: string };
  templateAction?: () => void;
  templateActionEnabled?: boolean;
}

const hasTitleAndContent = ({ communicationTemplate: template }: Params) =>
  Boolean(template?.title && template.content);

const templateEditor = (name: RouteName) =>
  modalEntry<Params>(
    name,
    () => PlaceholderScreen,
    (params) => {
      const isSaved =
        hasTitleAndContent(params) || (params.communicationTemplate?.mediaType ?? 'CUSTOM') !== 'CUSTOM';
      const press = { onPress: params.templateAction, disabled: params.templateActionEnabled };
      return {
        title: translate(
          `communicationTemplates.editorScreen.${hasTitleAndContent(params) ? 'update' : 'create'}`,
        ),
        slide: 'fromBottom',
        left: backArrow(),
        right:
          params.templateAction &&
          textButton(translate(`communicationTemplates.${isSaved ? 'save' : 'add'}`), press),
      };
    },
  );

export const TemplateManagerModal = modalEntry(
  Modals.TEMPLATE_MANAGER,
  () => PlaceholderScreen,
  () => ({
    title: translate('communicationTemplates.managerScreen'),
    left: backArrow(),
    slide: 'fromRight',
  }),
);

export const TemplateEditorEmail = templateEditor(Modals.TEMPLATE_EDITOR_EMAIL);

export const TemplateEditorSMS = templateEditor(Modals.TEMPLATE_EDITOR_SMS);
