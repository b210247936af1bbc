/*
 * Draws the microphone picture and the sample phrase that the Siri page and the bottom sheet
 * share.
 */
import { StyleSheet, View } from 'react-native';
import Icon from '../../components/Icon.component';
import { translateNode } from '../../i18n/translate';
import { colors } from '../../theme/DesignSystem';
import { Typography, type TypographyProps } from '../../theme/Typography';

/**
 * The picture is decoration, so `aria-hidden` keeps screen readers from stopping at it.
 */
export const SiriPicture = () => (
  <View aria-hidden style={styles.disc}>
    <Icon color={colors.colorWhite} name="mic_filled" size={36} />
  </View>
);

/** What the user says, with the word that must not be left out underlined. */
export function SiriPhrase(look: Pick<TypographyProps, 'strong' | 'type'>) {
  // Each translation must give its parts in this order, because the second one is underlined.
  const [start, keyword, end] = translateNode('siri.ftu.subtitles');
  return (
    <Typography.body2 {...look} center>
      {start}
      <Typography.body2 {...look} underline>
        {keyword}
      </Typography.body2>
      {end}
    </Typography.body2>
  );
}

/**
 * A radius of 36 is half of the 72 point side, which makes the square a circle.
 */
const styles = StyleSheet.create({
  disc: {
    width: 72,
    height: 72,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 36,
    backgroundColor: colors.colorPurple,
  },
});
