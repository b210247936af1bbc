import { Switch as BrowserSwitch, View, type SwitchProps } from 'react-native';

const keepToItself = (event: { stopPropagation: () => void }) => event.stopPropagation();

/** The browser's switch would also press its row, and needs a separate colour for the active thumb. */
export function Switch(props: SwitchProps) {
  const lit: object = { activeThumbColor: props.thumbColor };
  return (
    <View onClick={keepToItself}>
      <BrowserSwitch {...props} {...lit} />
    </View>
  );
}
