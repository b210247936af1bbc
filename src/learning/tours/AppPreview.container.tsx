/*
 * Lists the feature areas as pressable rows that lead to their tours. `AREAS` sets the order, and
 * `decks` supplies each area's icon and route. `FeaturePreview` and `ClosePreview` are exported so
 * that another preview screen can reuse the same row and close button; both leave the navigation
 * to the `onPress` they are given.
 */
import { StyleSheet, View } from 'react-native';
import Animate, { AnimationTypes } from '../../components/Animate.component';
import Divider from '../../components/Divider.component';
import Form from '../../components/Form.component';
import Icon from '../../components/Icon.component';
import Pressable from '../../components/Pressable.component';
import { translate } from '../../i18n/translate';
import { NavigationService } from '../../navigation/NavigationService';
import { colors, spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { Emblem } from '../pictures/Scene.component';
import { AREAS, decks, previewClick, type Area } from './decks';

/**
 * Sizes both the emblem and the box around it. The fixed box keeps the texts in place while the
 * emblem fades in.
 */
const PICTURE_SIZE = 70;

/**
 * There is no cross glyph in use here: the plus of `add_circle` turned by 45 degrees looks like
 * one. The label tells a screen reader what the button does.
 */
export const ClosePreview = ({ onPress }: { onPress: () => void }) => (
  <Pressable
    accessibilityLabel={translate('close')}
    hitSlop={spacing.s2}
    onPress={onPress}
    style={styles.close}
  >
    <Icon color={colors.colorBlack} name="add_circle" size={30} transform={[{ rotate: '45deg' }]} />
  </Pressable>
);

/**
 * `section` picks the icon, the texts and the click event together, while `trackSource` tells
 * which screen the row was pressed on.
 */
type FeatureProps = { section: Area; trackSource: string; onPress: () => void };

/**
 * The area name is part of the text keys, so a new area needs `title` and `subtext` entries under
 * `explore.screen.options`. The left arrow is turned by 180 degrees to point forward.
 */
export const FeaturePreview = ({ onPress, section, trackSource }: FeatureProps) => (
  <Pressable
    onPress={onPress}
    style={styles.feature}
    trackId={previewClick(section)}
    trackMeta={{ source: trackSource }}
  >
    <View style={styles.picture}>
      <Animate animation={AnimationTypes.Fade}>
        <Emblem icon={decks[section].icon} size={PICTURE_SIZE} />
      </Animate>
    </View>
    <View style={styles.texts}>
      <Typography.header3Alt>{translate(`explore.screen.options.${section}.title`)}</Typography.header3Alt>
      <Typography.body2>{translate(`explore.screen.options.${section}.subtext`)}</Typography.body2>
    </View>
    <Icon color={colors.colorBlack} name="arrow_left" size={20} transform={[{ rotate: '180deg' }]} />
  </Pressable>
);

/** The four feature areas, each leading to its tour. It has no route: a screen embeds it. */
export default function AppPreview({
  closeContainer = NavigationService.back,
}: {
  /**
   * A screen that embeds this view can pass its own way to close it; without one, the close button
   * goes back in the navigation.
   */
  closeContainer?: () => void;
}) {
  // The tracking source is a fixed text here, unlike in the other preview, which passes an
  // analytics constant.
  return (
    <Form padded>
      <ClosePreview onPress={closeContainer} />
      <Typography.header2Alt accessibilityRole="header">
        {translate('explore.screen.title')}
      </Typography.header2Alt>
      <Typography.body1 strong>{translate('explore.screen.subtext')}</Typography.body1>
      {AREAS.map((area) => (
        <View key={area}>
          <FeaturePreview
            onPress={() => NavigationService.navigate(decks[area].route)}
            section={area}
            trackSource="Explore Features"
          />
          <Divider />
        </View>
      ))}
    </Form>
  );
}

/**
 * `flex: 1` gives the texts the width left between the picture and the arrow, so long texts wrap
 * instead of pushing the arrow out.
 */
const styles = StyleSheet.create({
  close: { alignSelf: 'flex-end' },
  feature: { flexDirection: 'row', alignItems: 'center', gap: spacing.s3, paddingVertical: spacing.s3 },
  picture: { width: PICTURE_SIZE, height: PICTURE_SIZE },
  texts: { flex: 1 },
});
