/*
 * Renders one learn card as a list row and decides when it leaves its list. Pressing the row opens
 * the lesson as a modal; a clearable card then follows the focus of its screen to learn that the
 * lesson was shown and closed, and calls onClear after a short delay. A swipe offers a button that
 * removes the card at once and marks it done. The card does not hide itself: the owner of the list
 * must drop it in onClear.
 */
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import Icon from '../../components/Icon.component';
import IconWithBadge from '../../components/IconWithBadge.component';
import ListItem from '../../components/listItem/ListItem.component';
import ListItemSwipeableButton from '../../components/listItem/ListItemSwipeableButton.component';
import { translate } from '../../i18n/translate';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { dispatch } from '../../state/access';
import { AppActions } from '../../state/AppActions';
import { colors, spacing } from '../../theme/DesignSystem';
import { useTimeout } from '../../utils/timerHooks';
import { getLearnCard, type LearnCardId } from './learnCards';

/**
 * Counted from the moment the screen has focus again, so the card is seen before it goes.
 */
const LEAVE_DELAY_MS = 500;

interface Props {
  id: LearnCardId;
  trackSource: string;
  /** The card can be swiped away, and leaves after its lesson. */
  hasClear?: boolean;
  /** The card is done and leaves. */
  forceCollapse?: boolean;
  /**
   * Marks the lightbulb of a card that is not done yet.
   */
  hasBadge?: boolean;
  onClear?: (id: LearnCardId) => void;
}

/** A row that opens a short lesson. */
export default function LearnCardComponent({
  forceCollapse,
  hasBadge,
  hasClear,
  id,
  onClear,
  trackSource,
}: Props) {
  const isFocused = useIsFocused();
  // A card moves from unopened to requested on the press, and to shown once the screen loses
  // focus. Focus alone would not do, since the screen still has it right after the press and the
  // card would leave too early.
  const [lesson, setLesson] = useState<'unopened' | 'requested' | 'shown'>('unopened');
  // Setting state during render is allowed here because the condition turns false with the new
  // state, so it cannot loop.
  if (lesson === 'requested' && !isFocused) setLesson('shown');
  useTimeout(() => onClear?.(id), isFocused && (forceCollapse || lesson === 'shown') ? LEAVE_DELAY_MS : null);

  const openLesson = () => {
    NavigationShortcuts.showLearnBasicsModal({ id, trackSource });
    // Without hasClear the state stays unopened, so opening a lesson does not start the countdown.
    if (hasClear) setLesson('requested');
  };

  const handleClear = () => {
    // The owner drops the card first, so a swiped card does not wait for the delay that
    // forceCollapse would bring.
    onClear?.(id);
    dispatch(AppActions.setLearnBasicCard(id, true));
  };

  const renderClear = () => (
    <ListItemSwipeableButton
      color={colors.colorWhite}
      iconColor={colors.colorGray50}
      iconName="clear"
      label={translate('clear')}
      labelType="subtle"
      onPress={handleClear}
      trackId={AnalyticsEvents.DISMISS_LEARN_CARD}
      trackMeta={{ source: AnalyticsEvents.SWIPE_ACTION, id }}
    />
  );

  return (
    <ListItem
      backgroundColor={colors.colorGray10}
      borderRadius={spacing.s2}
      hasElevation
      headerNumberOfLines={2}
      leading={
        <View style={styles.side}>
          <IconWithBadge color={colors.colorDarkYellow} hasBadge={hasBadge} name="lightbulb" />
        </View>
      }
      onPress={openLesson}
      onSwipe={() =>
        Analytics.trackEvent(`${AnalyticsEvents.LEARN_CARD} ${AnalyticsEvents.LIST_ITEM_SWIPED}`)
      }
      renderRightButtons={hasClear ? renderClear : undefined}
      title={getLearnCard(id).title}
      trackId={AnalyticsEvents.LEARN_CARD}
      trackMeta={{ source: trackSource, id }}
      trailing={
        <View style={styles.arrow}>
          <Icon name="arrow-right" size={16} />
        </View>
      }
      verticalPadding={spacing.s1}
    />
  );
}

const styles = StyleSheet.create({
  arrow: { justifyContent: 'center' },
  side: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
});
