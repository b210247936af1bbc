import { KeyboardAvoidingView, type KeyboardAvoidingViewProps } from 'react-native';

/** `AppWindow` already shrinks for the keyboard; a `behavior` here would make room for it twice. */
export default function KeyboardAvoiding({ behavior: _behavior, ...others }: KeyboardAvoidingViewProps) {
  return <KeyboardAvoidingView {...others} />;
}
