/*
 * Shows a scrolling page of illustrated explanations, one `Section` for each gesture or voice
 * feature. The section's name selects its header and body texts, while the caller supplies the
 * picture and the alignment. The third section and its divider are rendered on iOS alone.
 */
import { StyleSheet, View } from 'react-native';
import Divider from '../../components/Divider.component';
import Page from '../../components/Page.component';
import { isIOS } from '../../device/appInfo';
import { useAppWindow } from '../../host/useAppWindow';
import { translate } from '../../i18n/translate';
import { colors, spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { ScenePicture, type Scene } from '../pictures/Scene.component';
import { scenes } from '../pictures/scenes';

type SectionProps = {
  /**
   * Each name is a part of two translation keys: `textTap` reads `learnMore.textTap.header` and
   * `learnMore.textTap.body`.
   */
  name: 'textTap' | 'conversationSwipe' | 'siriVoice';
  scene: Scene;
  textAlign: 'left' | 'right' | 'center';
};

/**
 * The picture takes the current window width as its size, so it follows a change of the window.
 * The texts alone carry the side inset.
 */
function Section({ name, scene, textAlign }: SectionProps) {
  const { width } = useAppWindow();
  return (
    <View style={styles.section}>
      <Typography.header3Alt accessibilityRole="header" style={[styles.inset, { textAlign }]}>
        {translate(`learnMore.${name}.header`)}
      </Typography.header3Alt>
      <Typography.body2 style={[styles.inset, { textAlign }]}>
        {translate(`learnMore.${name}.body`)}
      </Typography.body2>
      <ScenePicture scene={scene} size={width} />
    </View>
  );
}

/** What tapping and swiping do in conversations. */
export default function LearnMore() {
  return (
    <Page backgroundColor={colors.colorGray10} isScrollView>
      <Typography.header2Alt accessibilityRole="header" style={styles.inset}>
        {translate('learnMore.title')}
      </Typography.header2Alt>
      <Section name="textTap" scene={scenes.messageMenu} textAlign="left" />
      <Divider style={styles.inset} />
      <Section name="conversationSwipe" scene={scenes.swipe} textAlign="right" />
      {isIOS() && (
        <>
          <Divider style={styles.inset} />
          <Section name="siriVoice" scene={scenes.voice} textAlign="center" />
        </>
      )}
    </Page>
  );
}

/**
 * `section` has no horizontal margin on purpose of the layout: a margin there would push a picture
 * of full window width past the edge.
 */
const styles = StyleSheet.create({
  section: { gap: spacing.s1, marginVertical: spacing.s6 },
  inset: { marginHorizontal: spacing.s6 },
});
