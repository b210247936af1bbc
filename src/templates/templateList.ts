import type { CommunicationTemplate } from '../database/models/CommunicationTemplate';
import { translate } from '../i18n/translate';

export type MediaType = 'HTML' | 'PLAIN_TEXT';

export const TEMPLATE_KINDS = {
  INTRODUCTION: 'INTRODUCTION',
  INVITATION: 'INVITATION',
  FOLLOW_UP: 'FOLLOW_UP',
  APPOINTMENT: 'APPOINTMENT',
} as const;

/** The kind of a template that the user wrote. */
export const CUSTOM = 'CUSTOM';

/** The values of a stored template, or a built-in one, which has neither of the two ids. */
export type Template = Partial<CommunicationTemplate['_raw']>;

const KINDS = Object.values(TEMPLATE_KINDS);

export const getDefaultItems = (): Template[] => [
  ...([1, 2, 3, 4] as const).map((number, index) => ({
    templateKind: KINDS[index],
    mediaType: 'HTML',
    title: translate(`communicationTemplates.template.${number}.title`),
    subject: translate(`communicationTemplates.template.${number}.subject`),
    content: translate(`communicationTemplates.template.${number}.body`),
  })),
  ...([5, 6, 7, 8] as const).map((number, index) => ({
    templateKind: KINDS[index],
    mediaType: 'PLAIN_TEXT',
    title: translate(`communicationTemplates.template.${number}.title`),
    subject: null,
    content: translate(`communicationTemplates.template.${number}.body`),
  })),
];

/** The stored templates of a media type, then the built-in ones that no stored copy has replaced. */
export function generateTemplateList(stored: Template[], type: MediaType): Template[] {
  const own = stored.filter(({ mediaType }) => mediaType === type);
  const isReplaced = (builtIn: Template) =>
    own.some(({ templateKind }) => templateKind === builtIn.templateKind);
  return [
    ...own,
    ...getDefaultItems().filter((builtIn) => builtIn.mediaType === type && !isReplaced(builtIn)),
  ];
}

export const getTemplateTitle = ({ title }: Template): string =>
  title || translate('communicationTemplates.noTitle');

export const getTemplateSummary = ({ mediaType, subject, content }: Template): string =>
  mediaType === 'HTML'
    ? subject || translate('communicationTemplates.noSubject')
    : content || translate('communicationTemplates.noMessage');
