/*
 * Draws the support page from a fixed list of articles kept here. Each article supplies an id, an
 * icon and a path: the id selects the translated title and description, and the path goes to
 * openHelpPage on a press. Below the list come a general help button, a picture and a contact
 * link, which open help pages in the same way.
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

/**
 * Shared start of all text keys on this page, both for the articles and for the button and contact
 * link.
 */
const TEXTS = 'supportScreen.learnSupport';

/**
 * The order here is the order on screen. An id is part of a text key and also the React key, so it
 * must be unique, and a new one needs both a title and a description: 'voicemail' reads
 * supportScreen.learnSupport.voicemail.title and the matching .description. `as const` keeps ids
 * and icon names as exact literals instead of plain strings.
 */
const ARTICLES = [
  { id: 'setupOBL', icon: 'hash', path: '/help/setup-orva-business-line' },
  { id: 'ringtone', icon: 'speaker_outline', path: '/help/orva-mobile-business-line-call-ringtone' },
  {
    id: 'incomingCallId',
    icon: 'phone_incoming',
    iconSize: spacing.s4,
    path: '/help/orva-business-line-caller-id',
  },
  { id: 'voicemail', icon: 'voicemail', path: '/help/orva-mobile-business-line-voicemail' },
  {
    id: 'portPhone',
    icon: 'import',
    iconSize: spacing.s4,
    path: '/help/port-your-orva-business-line-number-out-of-orva',
  },
] as const;

/**
 * Only some articles have an iconSize, so the `in` check is needed before TypeScript allows
 * reading it; the others pass undefined.
 */
const SupportCard = ({ item }: { item: (typeof ARTICLES)[number] }) => (
  <View>
    <ListItem
      borderRadius={spacing.s2}
      description={translate(`${TEXTS}.${item.id}.description`)}
      headerNumberOfLines={2}
      leading={<LeadingIcon name={item.icon} size={'iconSize' in item ? item.iconSize : undefined} />}
      numberOfLines={3}
      onPress={() => openHelpPage(item.path)}
      title={translate(`${TEXTS}.${item.id}.title`)}
      trailing={<TrailingChevron />}
    />
    <Divider fullWidth hasLeadingPadding />
  </View>
);

/** Help-centre articles about the business line, and the way to the support team. */
export default function LearnSupportScreen() {
  // At a size of 180 the scene is scaled by 0.6, so its phone is about 110 wide and 163 high.
  return (
    <Page isScrollView>
      {ARTICLES.map((item) => (
        <SupportCard item={item} key={item.id} />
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
 * The contact block centres itself and so takes only the width of its content, which also limits
 * the area that can be pressed.
 */
const styles = StyleSheet.create({
  button: { marginHorizontal: spacing.s3 },
  contact: { alignItems: 'center', alignSelf: 'center', padding: spacing.s3 },
  link: { flexDirection: 'row', alignItems: 'center', gap: spacing.s0 },
});
