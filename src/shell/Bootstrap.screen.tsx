import { StyleSheet, View } from 'react-native';
import Icon from '../components/Icon.component';
import { colors } from '../theme/DesignSystem';

/** Matches the system's splash screen, so that start-up shows no visible change. */
export const BootstrapScreen = () => (
  <View style={styles.splash} testID="bootstrap">
    <Icon color={colors.colorGreenOrva} name="orva_mark" size={72} />
  </View>
);

const styles = StyleSheet.create({
  splash: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.colorWhite },
});
