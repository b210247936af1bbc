/*
 * Describes the headers of the template manager and of the two template editors as modal entries.
 * Both editors go through `templateEditor`, which derives title and button from the route's
 * params.
 */
import { translate } from '../i18n/translate';
import { Modals, type RouteName } from '../navigation/routes';
import {
  backArrow,
  modalEntry,
  textButton,
  type HeaderParams,
  type ScreenEntry,
} from '../navigation/screenEntry.component';
import { CommsTemplateEmail, CommsTemplateSMS } from './manage/CommunicationTemplateEditor.container';
import { CommunicationTemplateManagerScreen } from './manage/CommunicationTemplateManager.screen';

interface Params extends HeaderParams {
  communicationTemplate?: { title?: string; content?: string; mediaType?: string };
  /**
   * Without an action the editor's header has no button on the right.
   */
  templateAction?: () => void;
  templateActionEnabled?: boolean;
}

/**
 * An empty string counts as missing, just like an absent value.
 */
const hasTitleAndContent = ({ communicationTemplate: template }: Params) =>
  Boolean(template?.title && template.content);

const templateEditor = (name: RouteName, getComponent: ScreenEntry['getComponent']) =>
  modalEntry<Params>(name, getComponent, (params) => {
    // A media type alone is enough for the 'save' label, while the title needs both texts to say
    // 'update'. For example, `{ mediaType: 'HTML', title: '' }` gives the title 'create' and the
    // button 'save'.
    const isSaved = hasTitleAndContent(params) || Boolean(params.communicationTemplate?.mediaType);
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
  });

export const TemplateManagerModal = modalEntry(
  Modals.TEMPLATE_MANAGER,
  () => CommunicationTemplateManagerScreen,
  () => ({
    title: translate('communicationTemplates.managerScreen'),
    left: backArrow(),
    slide: 'fromRight',
  }),
);

export const TemplateEditorEmail = templateEditor(Modals.TEMPLATE_EDITOR_EMAIL, () => CommsTemplateEmail);

export const TemplateEditorSMS = templateEditor(Modals.TEMPLATE_EDITOR_SMS, () => CommsTemplateSMS);
