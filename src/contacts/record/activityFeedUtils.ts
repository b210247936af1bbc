import type { IconName } from '../../components/iconGlyphMap';
import { getAppCurrency } from '../../formatting/currency';
import { translate } from '../../i18n/translate';
import { colors } from '../../theme/DesignSystem';
import type { TextColorType } from '../../theme/Typography';
import { ActivityIcon, ActivityType } from '../activity/activityTypes';
import type { ActivityEntry } from '../contactEntries';

const { APPOINTMENTS, CALLS, MESSAGES, MONEY, TASKS } = ActivityType;
const MINUTE_MS = 60_000;

export function getMoneyActivityIcon(): IconName {
  const icons: Record<string, IconName | undefined> = {
    GBP: ActivityIcon.MONEY_POUND,
    EUR: ActivityIcon.MONEY_EURO,
  };
  return icons[getAppCurrency()] ?? ActivityIcon.MONEY;
}

export function getMoneyActivityColor(status?: string | null): TextColorType {
  if (status === 'ACCEPTED' || status === 'PAID') return 'brandDark';
  return status === 'DRAFT' || status === 'OVERDUE' ? 'error' : 'subtle';
}

/** How many items there are besides the one on the card. */
export function getActivityCount({ type, upcoming, completed }: ActivityEntry): number {
  const total = type === APPOINTMENTS || type === MESSAGES || type === TASKS ? upcoming : completed;
  return Math.max(0, Math.trunc((total ?? 0) - 1)) || 0;
}

const POSITIVE = { text: 'brandDark', palette: colors.colorStatusPositive } as const;
const NEGATIVE = { text: 'error', palette: colors.colorRed } as const;
const NEUTRAL = { text: 'subtle', palette: colors.colorGray90 } as const;

/** How urgent the entry is, as the colours of its label and its time. */
export function getActivityMetadataType({ type, metadata, referenceTime, status }: ActivityEntry, now: Date) {
  const untilMs = Date.parse(referenceTime ?? '') - now.getTime();
  if (type === APPOINTMENTS && (metadata === 'Ongoing' || (untilMs > 0 && untilMs < 15 * MINUTE_MS)))
    return POSITIVE;
  if (type === TASKS && metadata === 'Due' && untilMs < MINUTE_MS) return untilMs < 0 ? NEGATIVE : POSITIVE;
  return type === CALLS && status === 'missed' ? NEGATIVE : NEUTRAL;
}

/** The service names activities and their times in English. A word that this version doesn't know stays so. */
export const translateActivityWord = (word: string): string =>
  translate(`activityFeed.words.${word}`, { defaultValue: word });

/** The line that counts further items; empty when there are none. */
export function getMoreText(activity: ActivityEntry): string {
  const { type, completed } = activity;
  const count = getActivityCount(activity);
  if (type === MONEY) return translate('activityFeed.money', { count });
  if (type === MESSAGES) return translate('activityFeed.messages', { count });
  if (type === APPOINTMENTS) {
    const future = translate('activityFeed.appointments.future', { count });
    const past = translate('activityFeed.appointments.past', { count: completed ?? 0 });
    return [future, past].filter(Boolean).join(', ');
  }
  return translate('activityFeed.additionalActivities', {
    count,
    type: translateActivityWord((type ?? '').slice(0, -1).toLowerCase()),
  });
}

/** The latest item's text, unless nothing lies ahead. */
export function getActivityBody({ type, upcoming, body }: ActivityEntry): string {
  if (type === TASKS && upcoming === 0) return translate('tasks.caughtUp');
  if (type === APPOINTMENTS && upcoming === 0) return translate('appointments.caughtUp');
  return body ?? '';
}
