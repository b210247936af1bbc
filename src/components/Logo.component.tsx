/*
 * Centres a white glyph on a rounded tile, both scaled from `size`: at 40 the corner radius is 10
 * and the glyph measures 20.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '../theme/DesignSystem';
import Icon from './Icon.component';

/** The app's mark on its green tile. */
export const Logo = ({ size }: { size: number }) => (
  <View style={[styles.tile, { width: size, height: size, borderRadius: size / 4 }]}>
    <Icon color={colors.colorWhite} name="orva_mark" size={size / 2} />
  </View>
);

const styles = StyleSheet.create({
  tile: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.colorGreenOrva },
});
