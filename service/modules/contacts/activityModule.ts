/*
 * Asks each module for its activity entries about one contact and returns them in a fixed display
 * order. An unknown contact gives an empty list.
 */
import type { Schema } from '../../../src/generated/operations.generated.ts';
import type { Context } from '../../context.ts';
import type { ServiceModule } from '../../serviceModule.ts';

const ORDER = ['APPOINTMENTS', 'MESSAGES', 'CALLS', 'TASKS', 'NOTES', 'MONEY', 'EMAILS', 'CAMPAIGNS', 'TAGS'];

/** Collects a contact's activity summary from the modules that own the records. */
export const activityModule = (getModules: () => ServiceModule[]): ServiceModule => ({
  operations: {
    activityFeedSummary: (
      { contactId }: { contactId?: number | null },
      context: Context,
    ): Schema['ActivityFeedSummary'] => {
      const contact = context.account().contacts.get(contactId ?? 0);
      // Priorities count from 1, so 'CALLS' gets 3. A type that is not in ORDER gets 0 and sorts
      // first.
      const activities = getModules()
        .flatMap(({ activity }) => (contact && activity?.(contact, context)) ?? [])
        .map((entry) => ({ ...entry, priority: ORDER.indexOf(entry.type ?? '') + 1 }));
      return { activities: activities.sort((a, b) => a.priority - b.priority) };
    },
  },
});
