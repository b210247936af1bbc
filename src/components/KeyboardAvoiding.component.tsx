import { KeyboardAvoidingView, type KeyboardAvoidingViewProps } from 'react-native';

/** Android resizes the window for the keyboard by itself; a behaviour of its own would do it twice. */
export default function KeyboardAvoiding({ behavior: _behavior, ...others }: KeyboardAvoidingViewProps) {
  return <KeyboardAvoidingView {...others} />;
}
