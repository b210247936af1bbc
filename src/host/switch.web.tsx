import { Switch as BrowserSwitch, View, type SwitchProps } from 'react-native';

const keepToItself = (event: { stopPropagation: () => void }) => event.stopPropagation();

/** The browser's own switch would also press the row that it stands in, and takes a lit thumb's colour apart. */
export function Switch(props: SwitchProps) {
  const lit: object = { activeThumbColor: props.thumbColor };
  return (
    <View onClick={keepToItself}>
      <BrowserSwitch {...props} {...lit} />
    </View>
  );
}
