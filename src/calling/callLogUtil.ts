/*
 * Maps a call type to its status text, icon and color through one shared lookup, and formats call
 * durations for display.
 */
import type { IconName } from '../components/iconGlyphMap';
import type { TextKey } from '../i18n/textKeys';
import { translate } from '../i18n/translate';

type CallType = string | null | undefined;
/**
 * The color is a key of the theme's colors, not a color value, so callers look it up there.
 */
type Look = { status: TextKey; icon: IconName; color: 'colorRed' | 'colorGray100' };

const INCOMING: Look = {
  status: 'callListScreen.incomingCall',
  icon: 'phone_incoming_filled',
  color: 'colorGray100',
};
/**
 * 'incoming' has no entry because it uses the fallback below. Null is allowed as a key type so
 * that callers can pass a missing type directly.
 */
const LOOKS = new Map<CallType, Look>([
  ['missed', { status: 'callListScreen.missedCall', icon: 'phone_missed_filled', color: 'colorRed' }],
  [
    'outgoing',
    { status: 'callListScreen.outgoingCall', icon: 'phone_outgoing_filled', color: 'colorGray100' },
  ],
  ['voicemail', { status: 'callListScreen.voicemail', icon: 'voicemail', color: 'colorRed' }],
]);

/**
 * Null, undefined and unknown types look like an incoming call.
 */
const lookOf = (callType: CallType): Look => LOOKS.get(callType) ?? INCOMING;

export const getCallStatus = (callType: CallType): string => translate(lookOf(callType).status);
export const getCallLogIcon = (callType: CallType): IconName => lookOf(callType).icon;
export const getCallLogIconColor = (callType: CallType): Look['color'] => lookOf(callType).color;

type CallLog = { duration?: number | string | null } | null | undefined;

/** In seconds. */
export const getCallDuration = (callLog: CallLog): number => Number(callLog?.duration ?? 0);

/** In seconds or whole minutes; null for a call without a duration. */
export function getFormattedCallDuration(callLog: CallLog): string | null {
  // Missing and zero durations both end up as null, as does text that is not a number.
  const seconds = getCallDuration(callLog);
  if (!seconds) return null;
  // 59 stays 59 seconds, 60 becomes 1 minute, and 90 is rounded up to 2 minutes.
  const isLong = seconds > 59;
  return translate('callDetailsScreen.durationPerUnit', {
    duration: isLong ? Math.round(seconds / 60) : seconds,
    unit: translate(isLong ? 'callDetailsScreen.minutes' : 'callDetailsScreen.seconds'),
  });
}
