import { currentOwner } from '../api/requestOwner';
import type { CommunicationTemplateActions, TemplateInput } from './CommunicationTemplateActions';

type Change = ReturnType<typeof CommunicationTemplateActions.createOrUpdate>;

/** The last changes that the service may not have. The editor closes before the outcome is known. */
const changes = new Map<string, Change>();

/** New templates of one kind share a key, as they do in the list from which they are opened. */
export const keyOf = ({ id, mediaType, templateKind }: TemplateInput): string =>
  [currentOwner().account?.legacyId, id ?? `${mediaType} ${templateKind}`].join(' ');

export const unsavedTemplates = {
  keep: (change: Change): void => void changes.set(keyOf(change.template), change),
  find: (template: TemplateInput): Change | undefined => changes.get(keyOf(template)),
  /** Leaves a later change of the same template. */
  forget: (change: Change): void => {
    const key = keyOf(change.template);
    if (changes.get(key) === change) changes.delete(key);
  },
};
