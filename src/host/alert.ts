import { Alert, type AlertButton as PlatformButton } from 'react-native';

export type AlertButton = Pick<PlatformButton, 'onPress' | 'style'> & { text: string };

/** The platform's own alert; without buttons it has the single one that closes it. */
export const showAlert = (
  title: string,
  message?: string,
  buttons?: AlertButton[],
  options?: { cancelable?: boolean },
): void => Alert.alert(title, message, buttons, options);
