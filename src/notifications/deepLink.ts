import { Analytics } from '../analytics/Analytics';
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import { currentOwner, hasLeft } from '../api/requestOwner';
import { BottomSheetService } from '../components/overlays/BottomSheetService';
import { TimelineActions } from '../conversations/TimelineActions';
import { FeatureFlags, isFeatureFlagEnabled } from '../flags/featureFlags';
import {
  asTransactionalNumber,
  formatGroupTransactionalNumbers,
  toWrittenNumber,
} from '../formatting/transactionalNumber';
import { NavigationService } from '../navigation/NavigationService';
import type { RouteParams } from '../navigation/routeParams';
import { Modals, RouteNames, Tabs, type RouteName } from '../navigation/routes';
import { dispatch, getState } from '../state/access';
import { asText } from './payloadFields';
import {
  findContact,
  toAppointment,
  toCallLog,
  toContact,
  toInvoice,
  toQuote,
  toTask,
  type LinkPayload,
  type LinkTarget,
} from './recordLinks';

type Resolved = LinkTarget | undefined;
/** Gets the pattern's groups. */
type Resolver = (groups: string[], payload: LinkPayload) => Resolved | Promise<Resolved>;

const SCHEMES = ['vantorel://', 'intercom.orva://', 'orva://'];

const to =
  (route: RouteName): Resolver =>
  () => ({ route });

const byId =
  (resolve: (id: number, payload: LinkPayload) => Promise<LinkTarget>): Resolver =>
  ([digits], payload) =>
    Number.isSafeInteger(Number(digits)) ? resolve(Number(digits), payload) : undefined;

function toConversation(params: RouteParams[typeof Modals.CONVERSATION]): LinkTarget {
  dispatch(TimelineActions.refresh());
  return { route: Modals.CONVERSATION, params };
}

/** A link holds the id of a conversation, or else national numbers as people write them. */
const toTimelineId = (text: string) =>
  formatGroupTransactionalNumbers(
    text
      .split(',')
      .map((id) => toWrittenNumber(asTransactionalNumber(id)))
      .join(','),
  );

/** Any web page or received text can hold such a link, so the developer tools stay behind their flag. */
function toSettings(path: string): Resolved {
  const route = Object.values(RouteNames).find((name) => name === path.replaceAll('/', '.'));
  const isClosed =
    route?.startsWith(RouteNames.DEVELOPER_TOOLS) &&
    !isFeatureFlagEnabled(getState(), FeatureFlags.DEV_TOOLS_ENABLED);
  return route && !isClosed ? { route } : undefined;
}

/** The first pattern that matches the path decides. */
const LINKS: [pattern: RegExp, resolve: Resolver][] = [
  [/^contacts\/appointments\/(.+)$/, ([id], payload) => toAppointment(id, payload)],
  [/^communication\/messages\/(\w+)$/, ([timelineId]) => toCallLog(asTransactionalNumber(timelineId))],
  [/^communications$/, to(Tabs.COMMUNICATION)],
  [/^snooze-settings$/, to(RouteNames.MESSAGING_SETTINGS)],
  [/^contacts$/, to(Tabs.CONTACTS)],
  [/^contacts\/(\d+)$/, byId(toContact)],
  [/^contacts\/invoices\/(\d+)$/, byId(toInvoice)],
  [
    /^messages\/([\d,]+|support)(?:\/(\d+))*$/,
    ([number, contactId], { message }) =>
      toConversation({
        phoneNumber: number,
        timelineId: toTimelineId(number),
        contactId: contactId === undefined ? undefined : Number(contactId),
        channel: number === 'support' ? 'support' : 'sms',
        message: message || undefined,
      }),
  ],
  [
    /^messages\/new$/,
    (_, { message, phoneNumber }) =>
      toConversation({
        phoneNumber,
        timeline_id: phoneNumber,
        contactId: null,
        channel: 'sms',
        isNewConversation: true,
        message,
      }),
  ],
  [/^(more.*)/, ([path]) => toSettings(path)],
  [/^outbound-caller-id$/, to(RouteNames.CALLER_VERIFICATION_SETTINGS)],
  [
    /^postcall/,
    async (_, { contactId, phoneNumber }) => ({
      route: Modals.POST_CALL,
      params: { kid: (await findContact(contactId))?.id, phoneNumber },
    }),
  ],
  [/^contacts\/quotes\/(\d+)$/, byId(toQuote)],
  [/^tasks$/, to(Tabs.TASKS)],
  [/^tasks\/(\d+)$/, byId(toTask)],
  [/^dialer$/, (_, { query }) => ({ route: Modals.NEW_PHONE_CALL, params: { query } })],
  [/^tasks\/new$/, to(Modals.EDIT_TASK)],
];

/** Reports the query of an in-app messaging link and returns the link without it; empty if it is not made of pairs. */
function trackInAppMessage(url: string): string {
  const [address, query, ...rest] = url.split('?');
  if (query === undefined) return url;
  const pairs = query.split('&').map((pair) => pair.split('='));
  if (pairs.some((pair) => pair.length !== 2)) return '';
  Analytics.trackClick(AnalyticsEvents.ENGAGEMENT_NOTIFICATION, Object.fromEntries(pairs));
  return [address, ...rest].join('?');
}

/** The screen that a link names. A record that it needs is stored first. */
export async function urlToRNavRoute(url: string, payload?: LinkPayload | null): Promise<Resolved> {
  const link = asText(url) ?? '';
  const path = SCHEMES.reduce(
    (rest, scheme) => rest.replace(scheme, ''),
    link.includes('intercom') ? trackInAppMessage(link) : link,
  );
  for (const [pattern, resolve] of LINKS) {
    const match = pattern.exec(path);
    if (match) return resolve(match.slice(1), payload ?? {});
  }
  return undefined;
}

/** Opens what a link from outside names. A screen gets only the parameters that its row above gives it. */
export async function deepLink(url: string, payload?: LinkPayload | null): Promise<void> {
  const owner = currentOwner();
  const target = await urlToRNavRoute(url, payload);
  if (!target || hasLeft(owner)) return;
  BottomSheetService.dismissBottomSheet();
  NavigationService.navigate(target.route, target.params ?? {});
}
