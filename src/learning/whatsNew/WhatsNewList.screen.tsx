/*
 * Lists the releases with their notes, in the order that `getWhatsNewItems` returns them. That
 * function has already dropped what does not apply to the account or device, so this code only
 * lays out the result. Each note becomes an icon beside a paragraph made of text segments, some of
 * which may be bold or pressable.
 */
import { StyleSheet, View } from 'react-native';
import Divider from '../../components/Divider.component';
import Icon from '../../components/Icon.component';
import Page from '../../components/Page.component';
import SectionDivider from '../../components/SectionDivider.component';
import { translate } from '../../i18n/translate';
import { spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { getWhatsNewItems, type ReleaseNote } from './releases';

/**
 * The segments are nested inside one text element so that they flow and wrap as a single
 * paragraph; separate views would break at each segment. A segment with `onPress` gets the link
 * look and role, and the others stay subtle. Positions serve as keys because the segments of a
 * note have a fixed order.
 */
export const WhatsNewListItem = ({ body, iconName, iconSize = 20 }: ReleaseNote) => (
  <View style={styles.note}>
    <View style={styles.icon}>
      <Icon name={iconName} size={iconSize} />
    </View>
    <Typography.body2 style={styles.text}>
      {body.map(({ onPress, strong, text }, position) => (
        <Typography.body2
          accessibilityRole={onPress && 'link'}
          key={position}
          onPress={onPress}
          strong={strong}
          type={onPress ? 'link' : 'subtle'}
        >
          {text}
        </Typography.body2>
      ))}
    </Typography.body2>
  </View>
);

/**
 * A release can arrive with no notes left, as 2.0.0 does for a mobile edition without a line on a
 * device other than iOS. Its version is then still shown, but without the date. Dividers stand
 * between notes only, hence the test for a position above 0.
 */
export const WhatsNewList = () => (
  <Page isScrollView>
    {getWhatsNewItems().map(({ data, releaseDate, title }) => (
      <View key={title}>
        <View style={styles.header}>
          <Typography.subtitle1 accessibilityRole="header">{`${translate('version')} ${title}`}</Typography.subtitle1>
          {data.length > 0 && <Typography.caption>{releaseDate}</Typography.caption>}
        </View>
        {data.map((note, position) => (
          <View key={note.id}>
            {position > 0 && <Divider style={styles.divider} />}
            <WhatsNewListItem {...note} />
          </View>
        ))}
        <SectionDivider />
      </View>
    ))}
  </Page>
);

/**
 * The icon column is 20 wide and centred, so icons of size 10, 16 and 20 share an axis and the
 * texts beside them start at the same place.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: spacing.s3,
    paddingBottom: 0,
  },
  note: { flexDirection: 'row', alignItems: 'center', gap: spacing.s6, padding: spacing.s3 },
  icon: { alignItems: 'center', width: 20 },
  text: { flex: 1 },
  divider: { marginLeft: 70 },
});
