/*
 * Shows the full lesson for one learn card: a decorated title, a lead with an emblem, the
 * sections, and a fixed bar with two buttons. The card id comes in as a route parameter and
 * selects the content through getLearnModal. Closing and taking the lesson's action both go
 * through finish, which marks the card as done and then leaves in the way the button passed in.
 */
import { ScrollView, StyleSheet, View, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import Button from '../../components/Button.component';
import { translate } from '../../i18n/translate';
import { routeParams } from '../../navigation/NavigationParameters.component';
import { NavigationService } from '../../navigation/NavigationService';
import { dispatch } from '../../state/access';
import { AppActions } from '../../state/AppActions';
import { colors, spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { useRunOnce } from '../../utils/useRunOnce';
import { isLearnCardId, type LearnCardId } from '../cards/learnCards';
import { Emblem } from '../pictures/Scene.component';
import LearnBasicModalSection from './LearnBasicModalSection.component';
import { getActionIcon, onPressAction } from './lessonActions';
import { getLearnModal } from './lessons';

const Dots = ({ style }: { style: ViewStyle }) => (
  <Svg height={44} style={style} width={56}>
    <Path
      d="M4 4h50M4 16h50M4 28h50M4 40h50"
      stroke={colors.colorGreenOrvaLight}
      strokeDasharray="0.1 12"
      strokeLinecap="round"
      strokeWidth={5}
    />
  </Svg>
);

export function LearnBasicCardComponent({ id, trackSource }: { id?: string; trackSource?: string }) {
  // Must stay above the early return below, since hooks have to run in the same order in each
  // render.
  const finish = useRunOnce(async (cardId: LearnCardId, leave: (id: LearnCardId) => void) => {
    // The flag is set before leaving, so the list behind already knows that the card is done when
    // it gets the focus back.
    dispatch(AppActions.setLearnBasicCard(cardId, true));
    leave(cardId);
    return true;
  });
  // The id is an optional string from the route. A missing or unknown one renders nothing, and
  // past this check the compiler treats it as a LearnCardId.
  if (!isLearnCardId(id)) return null;

  // The title and sections come from here, but the label of the action button is looked up by id,
  // so a new card needs that text as well.
  const { icon, sections, subtitle, title } = getLearnModal(id);
  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={styles.body}>
        <View style={styles.heading}>
          <Dots style={styles.upperDots} />
          <Dots style={styles.lowerDots} />
          <Typography.header1Alt type="highContrast">
            {translate('supportScreen.learnCards.howTo')}
          </Typography.header1Alt>
          <Typography.header2Alt accessibilityRole="header" type="highContrast">
            {title}
          </Typography.header2Alt>
        </View>
        <View style={styles.lead}>
          <Emblem icon={icon} size={100} />
          <Typography.header4 strong>{subtitle}</Typography.header4>
        </View>
        {sections.map((section, position) => (
          <LearnBasicModalSection key={position} section={section} />
        ))}
      </ScrollView>
      <View style={styles.bar}>
        <Button
          onPress={() => finish(id, NavigationService.back)}
          secondary
          style={styles.button}
          text={translate('learnMore.closeTutorial')}
        />
        <Button
          center
          iconName={getActionIcon(id)}
          onPress={() => finish(id, onPressAction)}
          style={styles.button}
          text={translate(`supportScreen.learnCards.${id}.action`)}
          trackId={eventName(AnalyticsEvents.LEARN_MORE, AnalyticsEvents.ACTION_BUTTON)}
          trackMeta={{ id, source: trackSource }}
        />
      </View>
    </View>
  );
}

/**
 * Navigation uses the wrapped component, while the plain one stays exported and takes its values
 * as props.
 */
export default routeParams(LearnBasicCardComponent);

/**
 * The dots are pinned to opposite corners of the heading and take no room in its layout. They come
 * before the titles in the tree, so the titles are drawn over them. The bar lies outside the
 * scroll view and stays in place while the lesson scrolls.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  body: { paddingBottom: spacing.s8 },
  heading: { padding: spacing.s4 },
  upperDots: { position: 'absolute', top: 0, left: spacing.s0 },
  lowerDots: { position: 'absolute', right: spacing.s0, bottom: 0 },
  lead: { gap: spacing.s3, marginHorizontal: spacing.s4 },
  bar: {
    flexDirection: 'row',
    gap: spacing.s1,
    paddingHorizontal: spacing.s2,
    borderWidth: 1,
    borderBottomWidth: 0,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    borderColor: colors.colorGray50,
  },
  button: { flex: 1, paddingHorizontal: spacing.s1 },
});
