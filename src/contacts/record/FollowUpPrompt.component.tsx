/*
 * Runs a two-stage prompt: the first stage asks whether to follow up, the second offers buttons
 * that depend on the answer. Both stages stay mounted as absolute layers on top of each other, and
 * the stage number decides which one is visible and takes taps. Absolute layers give their parent
 * no height, so each reports its own and the container animates to that of the current stage. The
 * back arrow returns to the first stage; what the buttons do comes from the props.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, View, type LayoutChangeEvent } from 'react-native';
import Animated from 'react-native-reanimated';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import Button from '../../components/Button.component';
import Icon from '../../components/Icon.component';
import type { IconName } from '../../components/iconGlyphMap';
import Pressable from '../../components/Pressable.component';
import type { Contact } from '../../database/models/Contact';
import { formatRelativeTime } from '../../formatting/dates';
import { useAppWindow } from '../../host/useAppWindow';
import { translate } from '../../i18n/translate';
import { colors, spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { FilterByContactType } from '../contactTypeUtils';

const { ACTIVITY, DISMISS, EMPTY, FOLLOW_UP, NOT_NOW, SEND_EMAIL, SEND_MESSAGE, SET_REMINDER } =
  AnalyticsEvents;
const ICON_SIZE = 24;
/**
 * Shared by the layers and the box around them, so that slide, fade and change of height start and
 * end together.
 */
const TRANSITION = {
  transitionProperty: 'all',
  transitionDuration: 300,
  transitionTimingFunction: 'ease',
} as const;

/**
 * Puts the same two steps before each event of the prompt: trackId(DISMISS) becomes
 * eventName(ACTIVITY, EMPTY, DISMISS).
 */
const trackId = (...steps: string[]) => eventName(ACTIVITY, EMPTY, ...steps);

const getAddedText = ({ contactType, givenName }: Contact): string =>
  contactType === FilterByContactType.LEAD
    ? translate('contactRecord.addedLead', { name: givenName || translate('thisContactAlt') })
    : translate('contactRecord.added', { name: givenName || translate('thisContact') });

interface Props {
  contact: Contact;
  onSendSms: () => void;
  onSendEmail: () => void;
  onRemind: () => void;
  onDismiss: () => void;
}

/**
 * Each of these is also the last part of a translation key under contactRecord.emptyActions, so a
 * new value needs a text there.
 */
type ChoiceText = 'sendSms' | 'sendEmail' | 'createTask' | 'createTaskAlt' | 'dismiss';
/**
 * The text serves as the React key as well, so it must not occur twice in one list.
 */
type Choice = [text: ChoiceText, iconName: IconName, onPress: () => void, trackId: string];

/** The buttons of the second stage; the last one is the least urgent. */
function Choices({
  isFollowUp,
  onSendSms,
  onSendEmail,
  onRemind,
  onDismiss,
}: Props & { isFollowUp: boolean }) {
  // Order matters, because the last entry is drawn as an outline: the reminder after a yes, the
  // dismissal after a no. Both lists offer the reminder with the same callback and tracking id but
  // with different wording.
  const choices: Choice[] = isFollowUp
    ? [
        ['sendSms', 'messages', onSendSms, trackId(FOLLOW_UP, SEND_MESSAGE)],
        ['sendEmail', 'email', onSendEmail, trackId(FOLLOW_UP, SEND_EMAIL)],
        ['createTaskAlt', 'tasks', onRemind, trackId(FOLLOW_UP, SET_REMINDER)],
      ]
    : [
        ['createTask', 'tasks', onRemind, trackId(FOLLOW_UP, SET_REMINDER)],
        ['dismiss', 'x', onDismiss, trackId(DISMISS)],
      ];
  return choices.map(([text, iconName, onPress, id], index) => (
    <Button
      iconLeft
      iconName={iconName}
      iconSize={14}
      key={text}
      onPress={onPress}
      outline={index === choices.length - 1}
      text={translate(`contactRecord.emptyActions.${text}`)}
      trackId={id}
      verticalMargin={spacing.s1}
    />
  ));
}

interface LayerProps {
  /**
   * A hidden layer is transparent, ignores taps and is hidden from accessibility, but it stays
   * mounted and so can still be measured.
   */
  isShown: boolean;
  /** Where it waits while the other stage is shown. */
  away: { translateX: number } | { rotate: string };
  /**
   * Needed only where the surrounding box follows the content's height; the icon layers lie in a
   * box of fixed size.
   */
  onLayout?: (event: LayoutChangeEvent) => void;
  children: ReactNode;
}

/** One stage's content, lying over that of the other stage. */
function Layer({ isShown, away, onLayout, children }: LayerProps) {
  // The resting transform has to be of the same kind as the one it came from, so that the
  // transition runs between two rotations or two shifts and not between unlike transforms.
  const atRest = 'rotate' in away ? { rotate: '0deg' } : { translateX: 0 };
  return (
    <Animated.View
      aria-hidden={!isShown}
      onLayout={onLayout}
      pointerEvents={isShown ? 'auto' : 'none'}
      style={[styles.layer, TRANSITION, { opacity: isShown ? 1 : 0, transform: [isShown ? atRest : away] }]}
    >
      {children}
    </Animated.View>
  );
}

/** Asks whether to follow up, and then how. */
export default function FollowUpPrompt(props: Props) {
  const { contact } = props;
  // The layers wait a full window width to the side, which carries them wholly out of the clipped
  // box.
  const { width } = useAppWindow();
  const [stage, setStage] = useState<1 | 2>(1);
  const [isFollowUp, setIsFollowUp] = useState(false);
  // Starting heights by stage, used until the first layout reports the real ones.
  const [heights, setHeights] = useState({ 1: 60, 2: 140 });
  // Returns the layout handler for one stage. A reported height of 0 keeps the known one, so the
  // box doesn't collapse: measure(2) with 0 leaves 140, with 168 it gives { 1: 60, 2: 168 }. The
  // functional update lets both layers report in the same pass without overwriting each other.
  const measure =
    (of: 1 | 2) =>
    ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
      setHeights((known) => ({ ...known, [of]: layout.height || known[of] }));
  // Both updates land in one render, so the second stage slides in with the right buttons. Going
  // back changes the stage only, which leaves the buttons as they are while they slide out.
  const choose = (followsUp: boolean) => {
    setIsFollowUp(followsUp);
    setStage(2);
  };

  return (
    <>
      <View style={styles.top}>
        <View style={styles.dot} />
        <Typography.caption style={styles.wide} type="subtle">
          {translate('contactRecord.upNext')}
        </Typography.caption>
        <Typography.caption type="subtle">
          {formatRelativeTime(contact.dateCreated || new Date())}
        </Typography.caption>
      </View>
      <View style={styles.row}>
        <View style={styles.icon}>
          <Layer away={{ rotate: '-180deg' }} isShown={stage === 1}>
            <Icon name="contact_check" size={ICON_SIZE} />
          </Layer>
          <Layer away={{ rotate: '180deg' }} isShown={stage === 2}>
            <Pressable
              accessibilityLabel={translate('cancelAddContactAlert.goBackButton')}
              hitSlop={spacing.s2}
              onPress={() => setStage(1)}
              trackId={trackId('Back')}
            >
              <Icon name="arrow_left" size={ICON_SIZE} />
            </Pressable>
          </Layer>
        </View>
        <View style={styles.wide}>
          <Typography.body1 numberOfLines={1}>{getAddedText(contact)}</Typography.body1>
          <Typography.body2 type="subtle">{translate('contactRecord.nextStep')}</Typography.body2>
          <Animated.View style={[styles.buttons, TRANSITION, { height: heights[stage] }]}>
            <Layer away={{ translateX: -width }} isShown={stage === 1} onLayout={measure(1)}>
              <View style={styles.row}>
                <Button
                  onPress={() => choose(true)}
                  text={translate('contactRecord.followUp')}
                  trackId={trackId(FOLLOW_UP)}
                  verticalMargin={spacing.s1}
                />
                <Button
                  onPress={() => choose(false)}
                  outline
                  text={translate('contactRecord.notNow')}
                  trackId={trackId(NOT_NOW)}
                  verticalMargin={spacing.s1}
                />
              </View>
            </Layer>
            <Layer away={{ translateX: width }} isShown={stage === 2} onLayout={measure(2)}>
              <Choices {...props} isFollowUp={isFollowUp} />
            </Layer>
          </Animated.View>
        </View>
      </View>
    </>
  );
}

/**
 * Clipping in `buttons` hides the layer that waits at the side, and the fixed size of `icon` is
 * needed because its absolute layers give it none.
 */
const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'center', gap: spacing.s1, marginBottom: spacing.s2 },
  dot: { width: 9, height: 9, borderRadius: 5, backgroundColor: colors.colorRed },
  wide: { flex: 1 },
  row: { flexDirection: 'row', gap: spacing.s3 },
  icon: { width: ICON_SIZE, height: ICON_SIZE },
  buttons: { marginTop: spacing.s1, overflow: 'hidden' },
  layer: { position: 'absolute', top: 0, left: 0, right: 0 },
});
