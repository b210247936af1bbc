import { RouteNames } from '../navigation/routes';

interface UsageCounter {
  count: number;
}

export type UsageMetadata = Partial<Record<string, UsageCounter | boolean | string>> & {
  hasWrittenReview?: boolean;
  lastUpdated?: string;
};

const DAYS_BETWEEN_PROMPTS = 30;
const DAY_MS = 24 * 60 * 60 * 1000;
const USED_ENOUGH = 5;
const COUNTED = ['call', 'contact', 'conversation', 'note', 'task'];
const PROMPT_ROUTES: string[] = [
  RouteNames.COMMUNICATION,
  RouteNames.CONTACTS,
  RouteNames.MORE,
  RouteNames.TASKS,
];

export const countOf = (usage: UsageMetadata | undefined, name: string): number => {
  const counter = usage?.[name];
  return typeof counter === 'object' ? counter.count : 0;
};

/** Prompt only between main screens, never on the first one after loading. */
export const isPromptRoute = (previousRoute: string, route: string): boolean =>
  PROMPT_ROUTES.includes(route) && previousRoute !== RouteNames.ORVA_LOADING && previousRoute !== route;

/** Whether somebody who uses the app this much is asked for a review now. */
export function isReviewDue(usage: UsageMetadata, now: number): boolean {
  if (usage.hasWrittenReview || !COUNTED.some((name) => countOf(usage, name) >= USED_ENOUGH)) return false;
  if (!usage.lastUpdated) return true;
  return Math.floor((now - Date.parse(usage.lastUpdated)) / DAY_MS) >= DAYS_BETWEEN_PROMPTS;
}
