import { translate } from '../../i18n/translate';
import { capitalize } from '../../utils/capitalize';
import { soundFiles } from './soundFiles';

export interface NotificationPreference {
  /** The kind of notification. The entry without one holds the sound of all of them. */
  key?: string | null;
  isEnabled?: boolean | null;
  sound?: string | null;
}

type Preferences = readonly NotificationPreference[] | null;

const DEFAULT_SOUND = 'complete';
const KINDS = ['appointments', 'quotes', 'invoices', 'leadForm'] as const;

const DEVICE_SOUND = 'device default';

export const getNotificationSounds = (): string[] => [DEVICE_SOUND, ...Object.keys(soundFiles)];

/** The app's own sounds have the same name in every language. */
export const getSoundName = (sound?: string): string =>
  sound === DEVICE_SOUND ? translate('notifications.deviceSound') : capitalize(sound);

export const getNotificationPreferencesSound = (preferences?: Preferences): string =>
  preferences?.find(({ key }) => !key)?.sound || DEFAULT_SOUND;

/** The switches of the settings screen. A kind that the service has no entry for is on. */
export const mapNotificationPreferencesToDisplay = (preferences?: Preferences) =>
  KINDS.map((key) => ({
    key,
    isEnabled: preferences?.findLast((entry) => entry.key === key)?.isEnabled ?? true,
    label: translate(`notifications.${key}Label`),
    description: translate(`notifications.${key}Description`),
  }));
