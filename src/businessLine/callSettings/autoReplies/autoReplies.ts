/*
 * Reads the line's auto-replies from the phone account and switches them by dispatching actions.
 * Screens see a switch take effect when the account in the store changes.
 */
import { Analytics } from '../../../analytics/Analytics';
import { AnalyticsEvents } from '../../../analytics/AnalyticsEvents';
import { eventName } from '../../../analytics/eventName';
import type { TextKey } from '../../../i18n/textKeys';
import { translate } from '../../../i18n/translate';
import { dispatch } from '../../../state/access';
import type { AutoReplyType } from '../../../state/sessionTypes';
import { PhoneAccountActions } from '../../PhoneAccountActions';
import { usePhoneAccount } from '../../phoneAccountSelectors';

/** An auto-reply of the line; `fallback` replaces a missing text. */
export function useAutoReply(type: AutoReplyType, fallback: TextKey = `autoReply.defaultBody.${type}`) {
  // An empty text falls back just as a missing one does. Before the account has loaded, the reply
  // counts as off.
  const reply = usePhoneAccount()?.details?.autoReply?.[type];
  return { body: reply?.body || translate(fallback), isActive: reply?.active ?? false };
}

/**
 * Passes no body, so the switch itself supplies no new text.
 */
export function switchAutoReply(type: AutoReplyType, isOn: boolean): void {
  dispatch(isOn ? PhoneAccountActions.enableAutoReply(type) : PhoneAccountActions.disableAutoReply(type));
}

/**
 * Also tracks the click, which `switchAutoReply` leaves to its callers.
 */
export function switchMissedCallReply(isActivating: boolean): void {
  const { AUTO_REPLY, MISSED_CALL, TOGGLE } = AnalyticsEvents;
  switchAutoReply('fromCall', isActivating);
  Analytics.trackClick(eventName(AUTO_REPLY, TOGGLE), {
    isActivating,
    source: AUTO_REPLY,
    type: MISSED_CALL,
  });
}
