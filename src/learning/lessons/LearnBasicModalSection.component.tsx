/*
 * Renders one section of a lesson from a ready-made LearnSection: divider, title row, paragraphs
 * and picture, top to bottom. Texts arrive already translated, so the component only picks styles
 * and sizes. A section marked for iOS renders nothing on other platforms.
 */
import { StyleSheet, View } from 'react-native';
import Divider from '../../components/Divider.component';
import Icon from '../../components/Icon.component';
import { isIOS } from '../../device/appInfo';
import { useAppWindow } from '../../host/useAppWindow';
import { colors, spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { ScenePicture } from '../pictures/Scene.component';
import type { LearnSection } from './lessons';

export default function LearnBasicModalSection({ section }: { section: LearnSection }) {
  // The hook has to stay above the early return, because React needs the same hooks in the same
  // order on each render.
  const { width } = useAppWindow();
  const { body, hasDivider, image, title, titleIcon } = section;
  if (section.isIOS && !isIOS()) return null;

  // The picture is sized from the window's width: at 400 points, a scale of 0.5 gives 200, and an
  // unset scale gives the full 400.
  return (
    <View style={styles.section}>
      {hasDivider && <Divider dividerColor={colors.colorDarkGreen} style={styles.rule} />}
      {title && (
        <View style={styles.title}>
          <Typography.header2Alt accessibilityRole="header" style={styles.titleText}>
            {title}
          </Typography.header2Alt>
          <Icon color={colors.colorGreenOrva} name={titleIcon} size={spacing.s6} />
        </View>
      )}
      {body.map(({ hasDivider: isRuled, isSubtitle, text }, position) => {
        // The same component serves as the paragraph and as its nested runs, so bold runs keep the
        // paragraph's type size. Runs are keyed by their text, so those within one paragraph have
        // to differ.
        const Paragraph = isSubtitle ? Typography.subtitle1 : Typography.header4;
        return (
          <View key={position}>
            <Paragraph style={[styles.paragraph, isSubtitle && styles.indented]}>
              {text.map((run) => (
                <Paragraph key={run.text} strong={run.isBold}>
                  {run.text}
                </Paragraph>
              ))}
            </Paragraph>
            {isRuled && <Divider style={styles.paragraphRule} />}
          </View>
        );
      })}
      {image && <ScenePicture scene={image.source} size={width * (image.scale ?? 1)} />}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: spacing.s2, marginTop: spacing.s2 },
  rule: { margin: spacing.s4 },
  title: { flexDirection: 'row', alignItems: 'center', gap: spacing.s1, marginHorizontal: spacing.s4 },
  titleText: { flexShrink: 1 },
  paragraph: { marginHorizontal: spacing.s4 },
  indented: { marginLeft: spacing.s7 },
  paragraphRule: { marginHorizontal: spacing.s4, marginTop: spacing.s2 },
});
