import { translate } from '../../i18n/translate';

type Person = { givenName?: string | null; familyName?: string | null } | null | undefined;

export interface MergeFieldGroup {
  label?: string | null;
  options?: { label?: string | null; type?: string | null; value?: string | null }[] | null;
}

const TOKEN = /\[\[.*?\]\]/g;

const mergeFieldConnections = new Map<string, 'givenName' | 'familyName'>([
  ['contact.first_name', 'givenName'],
  ['contact.last_name', 'familyName'],
]);

export const determineMergeFieldContactConnection = (path = '') => mergeFieldConnections.get(path);

/**
 * Fills in the contact's names and removes every other token, or with `clear` all. One pass: a name is never read as a
 * token.
 */
export const parseInputForMergeFields = (text: string, contact: Person, clear = false): string =>
  text.replace(TOKEN, (token) => {
    const field = determineMergeFieldContactConnection(token.slice(2, -2));
    return (!clear && field && contact?.[field]) || '';
  });

/** The fields that the phone fills in itself, for text messages. */
export const getLocalMergeFields = (): MergeFieldGroup[] => [
  {
    label: translate('communicationTemplates.contactFields'),
    options: [
      {
        label: translate('communicationTemplates.firstName'),
        type: 'String',
        value: '[[contact.first_name]]',
      },
      { label: translate('communicationTemplates.lastName'), type: 'String', value: '[[contact.last_name]]' },
    ],
  },
];
