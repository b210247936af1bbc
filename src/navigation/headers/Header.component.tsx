/*
 * Supplies the pieces that screens put into their navigation headers, from the edges with a back
 * arrow or buttons to titles of one or two lines. Most are stateless and draw what they are given,
 * with extra content passed as an element function that is called during render. The back arrow is
 * the exception: it keeps a throttle for as long as it is mounted, so that quick repeated taps go
 * back once.
 */
import { HeaderBackButton } from '@react-navigation/elements';
import type { StackNavigationOptions } from '@react-navigation/stack';
import { useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Pressable from '../../components/Pressable.component';
import { Column } from '../../components/RowOrColumn.component';
import SegmentButtons, { type SegmentButton } from '../../components/SegmentButtons.component';
import { ifIOS, isIOS } from '../../device/appInfo';
import { getFullName, type NamedContact } from '../../formatting/contactNames';
import { spacing } from '../../theme/DesignSystem';
import { useTheme } from '../../theme/ThemeContext';
import { Typography } from '../../theme/Typography';
import { NavigationService } from '../NavigationService';

const BACK_WINDOW_MS = 3000;

/** A leading throttle: a double tap on a slow phone must not pop two screens. */
export function leadingThrottle(run: () => void, wait: number, now: () => number = Date.now): () => void {
  // Lets the first call through whatever the clock says.
  let last = -Infinity;
  return () => {
    const time = now();
    // Refused calls don't touch the stored time, so steady tapping can't prolong the wait. With a
    // wait of 3000, calls at 0, 1000 and 3000 run the first and the third.
    if (time - last < wait) return;
    last = time;
    run();
  };
}

interface PartProps {
  style?: StyleProp<ViewStyle>;
  element?: () => ReactNode;
}

type EdgeProps = PartProps & { type?: 'back'; buttons?: SegmentButton[] };

/** The left or right end of a header: a back arrow or a row of buttons. */
export function HeaderEdge({ type, buttons, style, element }: EdgeProps) {
  const theme = useTheme();
  // Held in state because a throttle made on each render would forget the last tap. The service's
  // method is passed without its object and called without arguments, so it must not rely on
  // "this" or expect the press event.
  const [goBack] = useState(() => leadingThrottle(NavigationService.back, BACK_WINDOW_MS));
  // An element alone isn't enough to show the edge. An empty buttons array does count, and the
  // back type wins when both are given.
  if (!type && !buttons) return null;
  return (
    <View style={[styles.edge, style]}>
      {type === 'back' ? (
        <HeaderBackButton displayMode="minimal" onPress={goBack} tintColor={theme.colors.black} />
      ) : (
        <SegmentButtons buttons={buttons} />
      )}
      {element?.()}
    </View>
  );
}

export const HeaderMiddle = ({
  display = 'row',
  style,
  element,
}: PartProps & { display?: 'row' | 'column' }) => (
  <View style={[display === 'column' ? styles.column : styles.edge, style]}>{element?.()}</View>
);

/**
 * The given style comes last, so it can override the theme's colour.
 */
export function HeaderBackground({ style }: { style?: StyleProp<ViewStyle> }) {
  const theme = useTheme();
  return <View style={[{ backgroundColor: theme.colors.white }, style]} />;
}

/**
 * Nothing is shown for 0 or a missing count. The conditional matters, since "&&" would hand a bare
 * 0 to React Native, which refuses text outside a text component.
 */
export const NotificationElement = ({ notificationCount }: { notificationCount?: number }) =>
  notificationCount ? (
    <View style={styles.notification}>
      <Typography.body1>{notificationCount}</Typography.body1>
    </View>
  ) : null;

export const TextButton = ({
  text,
  onPress,
  trackId,
}: {
  text?: string;
  onPress?: () => void;
  trackId?: string;
}) => (
  <Pressable onPress={onPress} trackId={trackId} type="opacity">
    <Typography.body1 strong style={{ paddingHorizontal: spacing.s3 }}>
      {text}
    </Typography.body1>
  </Pressable>
);

export const SegmentText = ({ text }: { text?: string }) => (
  <Typography.normalHeader strong type="link">
    {text}
  </Typography.normalHeader>
);

/**
 * The top margin is applied on iOS only; Android gets 0.
 */
interface TwoLines {
  title?: ReactNode;
  subtitle?: ReactNode;
  iosMarginTop?: number;
}

/** A title with a smaller line below it: at the left on Android, centred on iOS. */
export const TwoLineTitle = ({ title, subtitle, iosMarginTop = spacing.s0 }: TwoLines) => (
  <HeaderMiddle
    display="column"
    element={() => (
      <Column justifyContent="center" style={{ maxWidth: '100%', marginTop: ifIOS(iosMarginTop, 0) }}>
        <Typography.body1 center={isIOS()} numberOfLines={1} strong>
          {title}
        </Typography.body1>
        <Typography.caption center={isIOS()} numberOfLines={1}>
          {subtitle}
        </Typography.caption>
      </Column>
    )}
    style={styles.twoLines}
  />
);

/** The title of the booking flow's steps. */
export const BookAppointmentHeader = TwoLineTitle;

/**
 * A contact takes precedence over displayName, which serves where there is only a name and no
 * record.
 */
interface NamedScreen {
  contact?: NamedContact | null;
  displayName?: string | null;
  title?: string;
}

/** The header of a screen about one person: its title over the person's name. */
export const displayNameHeader = ({ contact, displayName, title }: NamedScreen): StackNavigationOptions => ({
  // Without a name the second line is empty, so the larger margin of 15 moves the lone title
  // further down on iOS. With a name, 5 leaves room for both lines.
  headerTitle: () => (
    <TwoLineTitle
      iosMarginTop={contact || displayName ? 5 : 15}
      subtitle={contact ? getFullName(contact) : displayName}
      title={title}
    />
  ),
  // HeaderBackground sets only a colour, so it needs the flex style to fill the header's area.
  headerBackground: () => <HeaderBackground style={styles.background} />,
  headerBackButtonDisplayMode: 'minimal',
});

/**
 * The ifIOS choices are made once, when the module loads, which works because the platform can't
 * change while the app runs.
 */
const styles = StyleSheet.create({
  edge: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  column: { flex: 1, alignItems: 'center' },
  twoLines: { alignItems: ifIOS('center', 'flex-start'), justifyContent: 'center' },
  background: { flex: 1 },
  notification: { position: 'absolute', left: ifIOS(24, 40) },
});
