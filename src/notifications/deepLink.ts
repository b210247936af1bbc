import { NavigationService } from '../navigation/NavigationService';
import { Modals, RouteNames, Tabs, type RouteName } from '../navigation/routes';

type Payload = Record<string, unknown>;
interface Target {
  route: RouteName;
  params?: Payload;
}

const SCHEMES = ['vantorel://', 'intercom.orva://', 'orva://'];

/** Tried in this order. A link to a record that cannot be found leads to its list; finding it is the record's capability's part. */
const patterns: [pattern: RegExp, target: (match: RegExpMatchArray, payload: Payload) => Target][] = [
  [/^communication\/messages\/(\w+)$/, () => ({ route: Tabs.COMMUNICATION })],
  [/^communications$/, () => ({ route: Tabs.COMMUNICATION })],
  [/^snooze-settings$/, () => ({ route: RouteNames.MESSAGING_SETTINGS })],
  [/^contacts$/, () => ({ route: Tabs.CONTACTS })],
  [/^contacts\/((appointments\/.+)|((invoices\/|quotes\/)?\d+))$/, () => ({ route: RouteNames.CONTACTS })],
  [
    /^messages\/([\d,]+|support)(?:\/(\d+))*$/,
    ([, number, contactId], { message }) => ({
      route: Modals.CONVERSATION,
      params: {
        phoneNumber: number,
        timelineId: number,
        contactId: contactId === undefined ? undefined : Number(contactId),
        channel: number === 'support' ? 'support' : 'sms',
        message: message || undefined,
      },
    }),
  ],
  [
    /^messages\/new$/,
    (_, { phoneNumber }) => ({
      route: Modals.CONVERSATION,
      params: {
        phoneNumber,
        timeline_id: phoneNumber,
        contactId: null,
        channel: 'sms',
        isNewConversation: true,
      },
    }),
  ],
  [/^more/, ({ input }) => ({ route: (input ?? '').replaceAll('/', '.') as RouteName })],
  [/^outbound-caller-id$/, () => ({ route: RouteNames.CALLER_VERIFICATION_SETTINGS })],
  [/^postcall/, () => ({ route: Modals.POST_CALL })],
  [/^tasks(\/\d+)?$/, () => ({ route: Tabs.TASKS })],
  [/^dialer$/, () => ({ route: Modals.NEW_PHONE_CALL })],
  [/^tasks\/new$/, () => ({ route: Modals.EDIT_TASK })],
];

function urlToRNavRoute(url: string, payload: Payload): Target | undefined {
  const path = SCHEMES.reduce((rest, scheme) => rest.replace(scheme, ''), url);
  for (const [pattern, target] of patterns) {
    const match = path.match(pattern);
    if (match) return target(match, payload);
  }
  return undefined;
}

/** Opens what a link from outside names. Fields of the payload win over those that the link gives. */
export async function deepLink(url: string, payload?: Payload | null): Promise<void> {
  const target = urlToRNavRoute(url, payload ?? {});
  if (target) NavigationService.navigate(target.route, { ...target.params, ...payload });
}
