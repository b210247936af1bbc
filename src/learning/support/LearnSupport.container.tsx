/*
 * Draws the support page as a scrolling list of article cards, followed by a help button, a
 * picture and a contact link. The content of each card comes from getSupportCard, looked up by id,
 * and every press leads to openHelpPage with the address of that entry.
 */
import { StyleSheet, View } from 'react-native';
import Button from '../../components/Button.component';
import Icon from '../../components/Icon.component';
import ListItem from '../../components/listItem/ListItem.component';
import { Divider, LeadingIcon, TrailingChevron } from '../../components/listItem/ListItemParts';
import Page from '../../components/Page.component';
import Pressable from '../../components/Pressable.component';
import { openHelpPage } from '../../device/openHelpPage';
import { translate } from '../../i18n/translate';
import { colors, spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { ScenePicture } from '../pictures/Scene.component';
import { scenes } from '../pictures/scenes';
import { getSupportCard, SUPPORT_CARD_IDS, type SupportCardContent } from './supportCards';

/**
 * Prefix for the keys of the page's own texts; the cards bring their texts with them.
 */
const TEXTS = 'supportScreen.learnSupport';

/**
 * Needs only a finished content object, so it does no lookup or translation itself. The divider
 * belongs to the card, which puts one under the last card as well.
 */
export const SupportCard = ({ item }: { item: SupportCardContent }) => (
  <View>
    <ListItem
      borderRadius={spacing.s2}
      description={item.description}
      headerNumberOfLines={2}
      leading={<LeadingIcon name={item.icon} size={item.iconSize} />}
      numberOfLines={3}
      onPress={() => openHelpPage(item.url)}
      title={item.title}
      trailing={<TrailingChevron />}
    />
    <Divider fullWidth hasLeadingPadding />
  </View>
);

/** Help-centre articles about the business line, and the way to the support team. */
export default function LearnSupportContainer() {
  // Cards follow the order of SUPPORT_CARD_IDS, and their content is fetched again on each render.
  // The picture's size of 180 scales the 300-point scene by 0.6.
  return (
    <Page isScrollView>
      {SUPPORT_CARD_IDS.map((id) => (
        <SupportCard item={getSupportCard(id)} key={id} />
      ))}
      <Button
        iconName="info_outline"
        onPress={() => openHelpPage('/help/orva-mobile')}
        style={styles.button}
        text={translate(`${TEXTS}.viewSupport`)}
      />
      <ScenePicture scene={scenes.support} size={180} />
      <Pressable
        accessibilityRole="link"
        onPress={() => openHelpPage('/help/contact-support')}
        style={styles.contact}
      >
        <Typography.body1 strong>{translate(`${TEXTS}.callSupportTitle`)}</Typography.body1>
        <View style={styles.link}>
          <Typography.body2 strong type="link">
            {translate(`${TEXTS}.callSupportSubtitle`)}
          </Typography.body2>
          <Icon color={colors.colorLink} name="external_link" size={14} />
        </View>
      </Pressable>
    </Page>
  );
}

/**
 * Centring the contact block itself keeps it as wide as its content, so the empty space beside it
 * does not react to presses.
 */
const styles = StyleSheet.create({
  button: { marginHorizontal: spacing.s3 },
  contact: { alignItems: 'center', alignSelf: 'center', padding: spacing.s3 },
  link: { flexDirection: 'row', alignItems: 'center', gap: spacing.s0 },
});
