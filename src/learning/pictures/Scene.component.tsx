import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import Icon from '../../components/Icon.component';
import type { IconName } from '../../components/iconGlyphMap';
import { colors, spacing } from '../../theme/DesignSystem';

/** Scenes are laid out in a square of this side and then scaled. */
const SIDE = 300;

export interface Scene {
  /** The symbol of the topic, at the phone's corner. */
  icon: IconName;
  /** What the phone's screen shows. */
  Screen: ComponentType;
}

/** A symbol on a disc: the picture of a topic where there is no room for a scene. */
export function Emblem({ icon, size }: { icon: IconName; size: number }) {
  return (
    <View aria-hidden style={[styles.emblem, { width: size, height: size, borderRadius: size / 2 }]}>
      <Icon color={colors.colorGray110} name={icon} size={size / 2} />
    </View>
  );
}

/** A phone that shows one of the app's screens, simplified. */
export const ScenePicture = ({ scene, size }: { scene: Scene; size: number }) => (
  <View aria-hidden style={[styles.box, { width: size, height: size }]}>
    <View style={[styles.square, { transform: [{ scale: size / SIDE }] }]}>
      <View style={styles.disc} />
      <View style={styles.phone}>
        <scene.Screen />
      </View>
      <View style={styles.corner}>
        <Emblem icon={scene.icon} size={56} />
      </View>
    </View>
  </View>
);

const styles = StyleSheet.create({
  emblem: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.colorYellow },
  box: {
    alignItems: 'center',
    alignSelf: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    pointerEvents: 'none',
  },
  square: { alignItems: 'center', justifyContent: 'center', width: SIDE, height: SIDE },
  disc: {
    position: 'absolute',
    width: 280,
    height: 280,
    borderRadius: 140,
    backgroundColor: colors.colorGreenLight,
  },
  phone: {
    justifyContent: 'center',
    gap: spacing.s1,
    width: 184,
    height: 272,
    padding: 10,
    borderWidth: 4,
    borderRadius: 24,
    borderColor: colors.colorGray110,
    backgroundColor: colors.colorWhite,
  },
  corner: { position: 'absolute', top: 4, right: 20 },
});
