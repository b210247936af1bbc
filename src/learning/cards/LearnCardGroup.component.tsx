/*
 * Shows the open learn cards below a list and lets them go one by one. The ids are filtered once
 * into local state, so a card that gets done later stays mounted, receives forceCollapse and
 * leaves through its own delay.
 */
import { useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useIsMobileEdition } from '../../flags/useIsMobileEdition';
import { spacing } from '../../theme/DesignSystem';
import LearnCardComponent from './LearnCard.component';
import { useLearnBasics, type LearnCardId } from './learnCards';

type Props = { cardIds: readonly LearnCardId[]; trackSource: string; style?: StyleProp<ViewStyle> };

/** The learn cards under a list of a mobile edition: those that were not done when it was mounted. */
export default function LearnCardGroup({ cardIds, style, trackSource }: Props) {
  const learnBasics = useLearnBasics();
  const [shown, setShown] = useState(() => cardIds.filter((id) => !learnBasics[id]));
  // Both state hooks and the edition hook run before this return, which keeps the hook order the
  // same in each render.
  if (!useIsMobileEdition() || shown.length === 0) return null;

  // The updater form works on the latest list, so two cards that leave together are both removed.
  const remove = (id: LearnCardId) => setShown((ids) => ids.filter((other) => other !== id));
  return (
    <View style={[styles.group, style]}>
      {shown.map((id) => (
        <LearnCardComponent
          forceCollapse={learnBasics[id]}
          hasClear
          id={id}
          key={id}
          onClear={remove}
          trackSource={trackSource}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ group: { width: '100%', padding: spacing.s2 } });
