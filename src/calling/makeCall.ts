import { Analytics } from '../analytics/Analytics';
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import { BottomSheetService } from '../components/overlays/BottomSheetService';
import { SnackbarUtil } from '../components/overlays/SnackbarUtil';
import { ContactActions } from '../contacts/ContactActions';
import { findNumberOwner } from '../contacts/numberOwners';
import { showAddContactOptions } from '../contacts/sheets/addNumberSheets';
import { isIOS } from '../device/appInfo';
import { openUrl } from '../device/openUrl';
import { isCallRoutingEnabled, isOrvaPhoneSetUp, isPhoneAccountAllowed } from '../flags/lineChecks';
import { findNumberIn, getCallUrl, hasServiceCode } from '../formatting/callNumbers';
import { isWithheldNumber } from '../formatting/phoneNumbers';
import {
  formatTransactionalPhoneNumber,
  stripNonNumeric,
  type WrittenNumber,
} from '../formatting/transactionalNumber';
import { showAlert } from '../host/alert';
import { openAndroidIntent } from '../host/phone';
import { AndroidIntent } from '../host/phoneTypes';
import { translate } from '../i18n/translate';
import { NavigationShortcuts } from '../navigation/NavigationShortcuts';
import { dispatch, getState } from '../state/access';
import { logError } from '../utils/logError';
import { withTimeLimit } from '../utils/timing';
import { createOutboundCallRoute } from './callRouteGql';
import CallService from './CallService';
import { CallSource, type CalledContact, type CallStateConfig } from './callTypes';
import { ensureCallPermission, getDirectCallUrl, isEmergencyNumber, openDeviceDialer } from './deviceCall';

export interface OutgoingCall {
  phoneNumber: WrittenNumber;
  contact?: CalledContact | null;
  callStateConfig?: CallStateConfig;
  trackSource?: string;
  trackInputMethod?: string | null;
  /** The call comes from the first-call explainer. */
  isFTU?: boolean;
}

interface Call extends OutgoingCall {
  callStateConfig: CallStateConfig;
  /** False once the user has called somebody else. */
  isWanted: () => boolean;
}

/** Android refuses an intent at once, but confirms it only when the user is back in the app. */
const REFUSAL_WAIT_MS = 250;

/** Later, the phone would dial from a pocket or above another contact. */
const ROUTE_WAIT_MS = 10_000;

/** The call that is being set up: a double tap places one, and another number takes its place. */
let pending: { phoneNumber: WrittenNumber } | undefined;

const hideCallScreen = () => void dispatch(ContactActions.hideCallScreen());

function reportFailure(error: unknown): void {
  logError('Unable to make outgoing call', error);
  showAlert(translate('errors.generic'), translate('errors.checkConnection'), [
    { text: translate('ok'), onPress: hideCallScreen },
  ]);
}

function trackCall({ trackSource, trackInputMethod, isFTU }: OutgoingCall): void {
  dispatch({ type: ContactActions.MAKE_CALL });
  Analytics.trackEvent(AnalyticsEvents.CALL_INITIATED, {
    ...(trackSource && { source: trackSource }),
    ...(trackInputMethod && { inputMethod: trackInputMethod }),
    ...(isFTU && { isFTU }),
  });
}

function offerFollowUp({ contact, phoneNumber }: OutgoingCall): void {
  if (phoneNumber === translate('supportScreen.supportNumber')) return;
  if (contact) NavigationShortcuts.showPostCall({ contact, phoneNumber });
  else showAddContactOptions(phoneNumber, AnalyticsEvents.POST_CALL);
}

/** Opens the contact's follow-up when the phone dials. A call may report that more than once. */
export function followUpOnce(contact: CalledContact): CallStateConfig {
  let isPending = true;
  const dialing = () => {
    if (isPending) NavigationShortcuts.showPostCall({ contact });
    isPending = false;
  };
  return { dialing };
}

/** A failed lookup must not stop a call. */
const findCalledContact = (phoneNumber: WrittenNumber) =>
  findNumberOwner(formatTransactionalPhoneNumber(phoneNumber)).catch(() => null);

/** The user may change or abandon the number there, so such a call is not followed. */
function handToDeviceDialer(call: OutgoingCall): void {
  openDeviceDialer(call.phoneNumber).catch(reportFailure);
  trackCall(call);
}

async function getRoutingNumber({ contact, phoneNumber }: OutgoingCall): Promise<string> {
  const request = createOutboundCallRoute(
    formatTransactionalPhoneNumber(phoneNumber),
    contact?.contactId ?? 0,
    contact?.givenName ?? undefined,
    contact?.familyName ?? undefined,
  );
  const route = await withTimeLimit(request, ROUTE_WAIT_MS, () => null);
  if (!route?.routingNumber) throw new Error('Unable to get outbound routing number');
  return route.routingNumber;
}

/** Resolves to whether the phone app took the call. */
function sendCallIntent(url: string): Promise<boolean> {
  const isAccepted = openAndroidIntent(AndroidIntent.CALL, url).then(
    () => true,
    (error) => {
      CallService.stopListener();
      reportFailure(error);
      return false;
    },
  );
  return withTimeLimit(isAccepted, REFUSAL_WAIT_MS, () => true);
}

async function placeCall(call: Call, getUrl: () => string | Promise<string>): Promise<void> {
  const { callStateConfig, contact, phoneNumber } = call;
  // The service logs a call when it is asked for a route, so a refusal has to come before that.
  if (!isIOS() && !(await ensureCallPermission())) return;
  const url = await getUrl();
  if (!call.isWanted()) return;
  trackCall(call);
  CallService.init({
    callSource: CallSource.device,
    contactId: contact?.contactId ?? null,
    from: '',
    to: phoneNumber,
    isOutgoing: true,
    callStateHandler: callStateConfig,
  });
  if (isIOS()) {
    await openUrl(url).catch(() => {
      CallService.stopListener();
      hideCallScreen();
    });
  } else if (await sendCallIntent(url)) {
    // Android has no event for the start of dialling.
    callStateConfig.dialing?.();
  } else {
    // Left on, the listener would log the next incoming call as this one.
    CallService.stopListener();
  }
}

async function callThroughLine(call: Call): Promise<void> {
  const { callStateConfig, contact, phoneNumber, trackSource } = call;
  const { app, session } = getState();
  if (!isCallRoutingEnabled()) {
    NavigationShortcuts.showTrustedNumberSetup({
      isMobileSignup: app.isProvisioned,
      phoneNumber: session.phoneAccount?.phoneNumber,
      showModal: true,
    });
    return hideCallScreen();
  }
  if (isPhoneAccountAllowed() && !app.hasFTUMadeCall) {
    BottomSheetService.dismissBottomSheet();
    return NavigationShortcuts.showCallFTU(phoneNumber, contact, callStateConfig, trackSource);
  }
  if (isIOS()) dispatch(ContactActions.showCallScreen(phoneNumber, contact?.id));
  await placeCall(call, async () => getCallUrl(await getRoutingNumber(call)));
}

/**
 * Places every outgoing call: through a routing number if the account has a business line, else straight from
 * the device. Never rejects; the user is told of a failure here.
 */
export async function makeCall({ callStateConfig = {}, ...request }: OutgoingCall): Promise<void> {
  const phoneNumber = findNumberIn(request.phoneNumber);
  if (isWithheldNumber(phoneNumber)) return SnackbarUtil.showSnackbar(translate('callScreen.numberWithheld'));
  const outgoing = { ...request, phoneNumber };
  if (isEmergencyNumber(phoneNumber) || hasServiceCode(phoneNumber)) {
    pending = undefined;
    return handToDeviceDialer(outgoing);
  }
  if (!stripNonNumeric(phoneNumber) || pending?.phoneNumber === phoneNumber) return;

  pending = outgoing;
  const isWanted = () => pending === outgoing;
  try {
    const contact = outgoing.contact ?? (await findCalledContact(phoneNumber));
    const call = { ...outgoing, contact, callStateConfig, isWanted };
    callStateConfig.dialing ??= () => offerFollowUp(call);
    if (isOrvaPhoneSetUp()) await callThroughLine(call);
    else await placeCall(call, () => getDirectCallUrl(phoneNumber));
  } catch (error) {
    if (isWanted()) reportFailure(error);
    else logError('Unable to set up a call that is no longer wanted', error);
  } finally {
    if (isWanted()) pending = undefined;
  }
}
