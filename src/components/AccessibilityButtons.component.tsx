import { StyleSheet, TouchableWithoutFeedback, View } from 'react-native';

type Props = { buttons: { id: string; onPress: () => void }[] };

/** Invisible touch targets at the top left, for test automation that finds them by label. */
export default function AccessibilityButtons({ buttons }: Props) {
  return buttons.map(({ id, onPress }, index) => (
    <TouchableWithoutFeedback accessibilityLabel={id} accessibilityRole="button" key={id} onPress={onPress}>
      <View style={[styles.target, { left: -index }]} />
    </TouchableWithoutFeedback>
  ));
}

const styles = StyleSheet.create({
  target: { position: 'absolute', top: 1, width: 1, height: 1, paddingTop: -1 },
});
