import { BackHandler } from 'react-native';

/** Takes the back key from navigation and from earlier listeners, until the returned function is called. */
export function takeBackKey(listener: () => void): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
    listener();
    return true;
  });
  return () => subscription.remove();
}
