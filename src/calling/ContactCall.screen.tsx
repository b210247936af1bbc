/*
 * Draws a dark full-window overlay with the contact's avatar, the call text and a hint about the
 * routing number, and removes it after the user has left the app and come back. App-state reports
 * feed a raw flag, which must hold for a short delay before it counts as a return. That settled
 * flag turns the fade's visible prop off, and the end of the fade-out calls hideCallScreen, so the
 * parent hears about it after the animation and not before. The connected variant first looks the
 * contact up in the local database.
 */
import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import Animate from '../components/Animate.component';
import Avatar from '../components/Avatar.component';
import type { AvatarContact } from '../components/avatarPicture';
import Icon from '../components/Icon.component';
import { CONTACT_TABLE_NAME } from '../database/tables/Contact';
import { useRecord } from '../database/useObservable';
import { getDeviceOsVersion } from '../device/appInfo';
import { getContactDisplayName } from '../formatting/contactNames';
import { onAppState } from '../host/appState';
import { useAppWindow } from '../host/useAppWindow';
import { translate } from '../i18n/translate';
import { colors, spacing } from '../theme/DesignSystem';
import { VTText, type VTTextProps } from '../theme/Typography';
import { useTimeout } from '../utils/timerHooks';

const RECHECK_DELAY_MS = 250;

/** From this version on, iOS asks to confirm the number at the bottom of the screen. */
const IOS_13 = 13;

type Props = { contact?: AvatarContact | null; phoneNumber?: string | null; hideCallScreen: () => void };

/** True once the app has been left and is active again. */
function useHasReturned(): boolean {
  // isBack follows the app state at once, while hasReturned copies it after the delay. The overlay
  // depends on hasReturned alone.
  const [isBack, setIsBack] = useState(false);
  const [hasReturned, setHasReturned] = useState(false);
  useEffect(() => {
    // Starts as 'active' so that a first 'active' report does not count as a return. The sequence
    // active, inactive, active sets isBack to false, false, true.
    let previous = 'active';
    return onAppState((state) => {
      setIsBack(state === 'active' && previous !== 'active');
      previous = state;
    });
  }, []);
  // The delay is null while both flags agree, as there is nothing to copy. If the app is active
  // for less than 250 ms and then leaves again, isBack falls back to false and the overlay stays.
  useTimeout(() => setHasReturned(isBack), isBack === hasReturned ? null : RECHECK_DELAY_MS);
  return hasReturned;
}

/**
 * The caller's props are spread last, so they can override center and highContrast.
 */
const Line = (props: VTTextProps) => <VTText center highContrast {...props} />;

/** Covers the app on iOS while a routed call is set up and runs. */
export function ContactCallScreen({ contact, phoneNumber, hideCallScreen }: Props) {
  const hasReturned = useHasReturned();
  const { height } = useAppWindow();
  // parseInt keeps the major version: '12.4' gives 12 and the arrow layout, '13.1' gives 13 and
  // the hint at the bottom. Text without a leading number gives NaN, which compares as false.
  const asksAtBottom = parseInt(getDeviceOsVersion(), 10) >= IOS_13;
  return (
    <View style={StyleSheet.absoluteFill}>
      <Animate
        animation="fade"
        onAnimationComplete={(visible) => visible || hideCallScreen()}
        visible={!hasReturned}
      >
        <View style={[styles.cover, { height }]}>
          <View style={styles.shade} />
          <View style={styles.group}>
            <Avatar contact={contact ?? undefined} size={100} />
            <Line size={6} weight="semibold">
              {translate('callContact', { name: getContactDisplayName({ contact, phoneNumber }) })}
            </Line>
            {asksAtBottom && (
              <Line size={5} weight="semibold">
                {translate('viaRoutingNumberBelow')}
              </Line>
            )}
          </View>
          {asksAtBottom ? (
            <Line style={styles.hint}>{translate('bridgingYourCall')}</Line>
          ) : (
            <View style={[styles.group, styles.middle]}>
              <ActivityIndicator color={colors.colorWhite} size="large" />
              <Icon color={colors.colorWhite} name="arrow_up" size={40} />
              <Line>{translate('viaRoutingNumber')}</Line>
            </View>
          )}
        </View>
      </Animate>
    </View>
  );
}

/** The overlay with the stored contact that the request names. */
export function ConnectedContactCallScreen({
  contact,
  ...props
}: Omit<Props, 'contact'> & { contact?: { id: string } | null }) {
  // Just the id of the given contact is used. The overlay gets the raw fields of the stored
  // record, or undefined while there is none, and the phone number then still reaches
  // getContactDisplayName.
  return <ContactCallScreen {...props} contact={useRecord(CONTACT_TABLE_NAME, contact?.id).value?._raw} />;
}

/**
 * The shade is a separate view behind the content because opacity on the cover itself would also
 * fade the avatar and the text.
 */
const styles = StyleSheet.create({
  cover: { alignItems: 'center', paddingTop: 2 * spacing.s7 },
  shade: { position: 'absolute', inset: 0, backgroundColor: colors.colorBlack, opacity: 0.92 },
  group: { alignItems: 'center', gap: spacing.s3 },
  middle: { flex: 1, justifyContent: 'center' },
  hint: { position: 'absolute', bottom: 170 + spacing.s1, maxWidth: '90%' },
});
