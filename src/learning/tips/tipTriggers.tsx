/*
 * Supplies the sheets that celebrate progress through a list of tips. `tipTriggers` pairs a viewed
 * count with a sheet, and the component that watches the count raises the matching one. `TipStart`
 * and `TipFinish` fill the shared `ProgressSheet` with their own icon, title and details, and the
 * finish sheet adds a button to the support screen. The numbers shown come from the total that was
 * passed in, not from live progress.
 */
import { useRef, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import AnimatedProgressBar from '../../components/AnimatedProgressBar.component';
import Button from '../../components/Button.component';
import type { IconName } from '../../components/iconGlyphMap';
import { BottomSheetService } from '../../components/overlays/BottomSheetService';
import { ringingAnimation } from '../../components/ringingAnimation';
import { Animation } from '../../host/animation';
import type { AnimationHandle } from '../../host/animationTypes';
import { translate } from '../../i18n/translate';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { useCurrentUser } from '../../session/sessionHooks';
import { getUserFirstName } from '../../session/userHelpers';
import { colors, spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { useTimeout } from '../../utils/timerHooks';
import { Emblem } from '../pictures/Scene.component';
import type { TipTrigger } from './AutoBottomSheet.component';

/**
 * Counted from the mount of the animation, in milliseconds.
 */
const ANIMATION_DELAY_MS = 800;
/**
 * Common prefix of the translation keys, so `greatStart` is read from
 * `onboardingVideo.gamification.greatStart`.
 */
const TEXTS = 'onboardingVideo.gamification';

/**
 * `done` and `total` feed both the bar and the text below it, so the two cannot disagree.
 */
type SheetProps = { done: number; total: number; icon: IconName; title: string; children: ReactNode };

/**
 * The animation is started through its ref after the delay; the optional call does nothing if the
 * ref is empty by then. It is positioned absolutely within the picture, so the emblem is centred
 * over it instead of being laid out below.
 */
export function OnboardingAnimation({ icon }: { icon: IconName }) {
  const animation = useRef<AnimationHandle>(null);
  useTimeout(() => animation.current?.play(), ANIMATION_DELAY_MS);
  return (
    <View style={styles.picture}>
      <Animation ref={animation} source={ringingAnimation} style={styles.animation} />
      <Emblem icon={icon} size={48} />
    </View>
  );
}

/**
 * Stretches to the sheet's width although the sheet centres its children, so the top and bottom
 * borders span the sheet.
 */
export const TipDetailCTA = ({ children }: { children: ReactNode }) => (
  <View style={styles.details}>{children}</View>
);

/**
 * The common frame of both sheets: picture, title, progress and a bordered box for the children. A
 * change here affects the start and the finish sheet alike.
 */
function ProgressSheet({ children, done, icon, title, total }: SheetProps) {
  return (
    <View style={styles.sheet}>
      <OnboardingAnimation icon={icon} />
      <Typography.body2 type="subtle">{translate(`${TEXTS}.fullSpeed`)}</Typography.body2>
      <Typography.header3Alt center>{title}</Typography.header3Alt>
      <AnimatedProgressBar current={done} max={total} style={styles.progress} />
      <Typography.caption strong type="brand">
        {translate('xOfYComplete', { x: done, y: total })}
      </Typography.caption>
      <TipDetailCTA>{children}</TipDetailCTA>
    </View>
  );
}

/**
 * `done` is fixed at 1 because this sheet belongs to the trigger with value 1. With five tips it
 * shows 1 of 5.
 */
export function TipStart({ totalTipCount }: { totalTipCount: number }) {
  const name = getUserFirstName(useCurrentUser());
  return (
    <ProgressSheet
      done={1}
      icon="zap"
      title={translate(`${TEXTS}.greatStart`, { name })}
      total={totalTipCount}
    >
      <Typography.body2 center>{translate(`${TEXTS}.gettingStarted`)}</Typography.body2>
      <Typography.body2 center>{translate(`${TEXTS}.greatWork`)}</Typography.body2>
    </ProgressSheet>
  );
}

/**
 * Asks the sheet to close before navigating, so the sheet is not left open over the support
 * screen.
 */
function showSupport(): void {
  BottomSheetService.closeBottomSheet();
  NavigationShortcuts.showLearnSupportScreen();
}

/**
 * Passes the total as `done` too, so the bar is full: five tips read as 5 of 5. The title receives
 * the same number.
 */
export function TipFinish({ totalTipCount }: { totalTipCount: number }) {
  const name = getUserFirstName(useCurrentUser());
  return (
    <ProgressSheet
      done={totalTipCount}
      icon="success_thumbsup"
      title={translate(`${TEXTS}.finished`, { name, number: totalTipCount })}
      total={totalTipCount}
    >
      <Typography.body2 center>
        {translate(`${TEXTS}.refresherDetails`)}
        <Typography.body2 strong>{translate(`${TEXTS}.learningAndSupportpath`)}</Typography.body2>
      </Typography.body2>
      <Button
        onPress={showSupport}
        outline
        text={translate(`${TEXTS}.learningAndSupport`)}
        trackId={eventName(
          AnalyticsEvents.CONTACT_LIST,
          AnalyticsEvents.GAMIFICATION_MODAL,
          AnalyticsEvents.SUPPORT,
        )}
        verticalMargin={0}
      />
    </ProgressSheet>
  );
}

/** The sheets that mark the first and the last viewed tip of a list. */
export const tipTriggers = (totalTipCount: number): TipTrigger[] => [
  {
    value: 1,
    bottomSheet: {
      dismissLabel: translate('close'),
      // Returns an element instead of calling `TipStart` directly, because the component uses a
      // hook for the user's name and hooks need a component of their own to run in.
      renderContent: () => <TipStart totalTipCount={totalTipCount} />,
    },
  },
  {
    value: totalTipCount,
    bottomSheet: {
      dismissLabel: translate('close'),
      // The total is captured when the triggers are built. `VideoScrollContainer` builds them anew
      // at each render, so a changed list length also moves this trigger's value.
      renderContent: () => <TipFinish totalTipCount={totalTipCount} />,
    },
  },
];

const styles = StyleSheet.create({
  sheet: { alignItems: 'center', gap: spacing.s1, margin: spacing.s3 },
  picture: { alignItems: 'center', justifyContent: 'center', width: 130, height: 130 },
  animation: { position: 'absolute', width: 130, height: 130 },
  progress: { width: 90, overflow: 'hidden', borderRadius: 32 },
  details: {
    alignSelf: 'stretch',
    gap: spacing.s2,
    marginVertical: spacing.s2,
    padding: spacing.s2,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: colors.colorGreenOrva,
  },
});
