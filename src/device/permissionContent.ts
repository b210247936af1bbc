/*
 * Gives the title, description and steps that explain how to grant a permission. The table holds
 * only translation keys; they are translated at each call, so a text follows the language in use
 * at that moment. The permission types are derived from the table's own keys, and a type without
 * an entry gives undefined.
 */
import { translate, type TextKey } from '../i18n/translate';

/**
 * The opening steps of the entries that spread this list; their own steps follow, so the order
 * here is the order shown. "as const" keeps the exact keys, since plain strings would not pass as
 * TextKey.
 */
const APP_PERMISSIONS = [
  'permissions.steps.orvaSettings.android',
  'permissions.steps.tapPermissions',
] as const;

type Keys = { title: TextKey; description: TextKey; steps: readonly TextKey[] };

/**
 * "satisfies" checks the entries but keeps their names, from which PermissionType is made;
 * annotated as a Record, any string would pass as a type. Entries may share texts: oblCallerId has
 * the title of callerId but ends with the step of contacts.
 */
const CONTENT = {
  call: {
    title: 'permissions.callTitle',
    description: 'permissions.callMessage.android',
    steps: [...APP_PERMISSIONS, 'permissions.steps.allowCall'],
  },
  callerId: {
    title: 'permissions.callerIdTitle',
    description: 'permissions.callerIdMessage.android',
    steps: [
      'permissions.steps.settings.android',
      'permissions.steps.phone',
      'permissions.steps.callBlocking',
      'permissions.steps.enableOrva',
    ],
  },
  camera: {
    title: 'permissions.cameraTitle',
    description: 'permissions.cameraMessage.android',
    steps: [...APP_PERMISSIONS, 'permissions.steps.allowCamera.android'],
  },
  cameraAndStorage: {
    title: 'permissions.cameraAndStorageTitle',
    description: 'permissions.cameraAndStorageMessage',
    steps: [...APP_PERMISSIONS, 'permissions.steps.allowCamera.android', 'permissions.steps.allowStorage'],
  },
  contacts: {
    title: 'permissions.contactsTitle',
    description: 'permissions.contactsMessage',
    steps: [...APP_PERMISSIONS, 'permissions.steps.allowContacts.android'],
  },
  oblCallerId: {
    title: 'permissions.callerIdTitle',
    description: 'permissions.oblCallerIdMessage',
    steps: [...APP_PERMISSIONS, 'permissions.steps.allowContacts.android'],
  },
  microphone: {
    title: 'permissions.microphoneTitle',
    description: 'permissions.microphoneMessage.android',
    steps: [...APP_PERMISSIONS, 'permissions.steps.allowMicrophone.android'],
  },
  notification: {
    title: 'permissions.notifications.title',
    description: 'permissions.notifications.android',
    steps: [
      'permissions.steps.orvaSettings.android',
      'permissions.steps.notifications',
      'permissions.steps.allowNotifications',
    ],
  },
  photoLibrary: {
    title: 'permissions.photoLibraryTitle.android',
    description: 'permissions.photoLibraryMessage.android',
    steps: [...APP_PERMISSIONS, 'permissions.steps.allowStorage'],
  },
  push: {
    title: 'permissions.pushTitle',
    description: 'permissions.pushMessage.android',
    steps: [
      'permissions.steps.settings.android',
      'permissions.steps.notifications',
      'permissions.steps.vantorel',
      'permissions.steps.allowNotifications',
    ],
  },
  ringtone: {
    title: 'permissions.ringtoneTitle',
    description: 'permissions.ringtoneDescription',
    steps: [...APP_PERMISSIONS, 'permissions.steps.allowContacts.android'],
  },
} satisfies Record<string, Keys>;

/** "siri" has no content: its explainer stays empty. */
export type PermissionType = keyof typeof CONTENT | 'siri';

/** What the explainer of a permission says, in the present language. */
export function getPermissionPlacholderContent(type: PermissionType) {
  // Stops "siri", so callers have to expect undefined. hasOwn also refuses names that objects
  // inherit, such as "toString".
  if (!Object.hasOwn(CONTENT, type)) return undefined;
  // The check above does not narrow the type, hence the cast. Keys gives the differing entries one
  // common shape.
  const { title, description, steps }: Keys = CONTENT[type as keyof typeof CONTENT];
  // The steps keep their order, each wrapped in an object: "call" gives the two shared steps and
  // then its own.
  return {
    title: translate(title),
    description: translate(description),
    steps: steps.map((key) => ({ text: translate(key) })),
  };
}
