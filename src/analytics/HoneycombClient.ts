import { settings } from '../config/settings';

export interface TraceEvent {
  time: string;
  data: Record<string, unknown>;
}

export const HoneycombClient = {
  /** Without a URL the events are discarded, so that they don't pile up in the database. */
  async sendHoneycombEvents(events?: TraceEvent[]): Promise<void> {
    const { tracingKey, tracingUrl } = settings.analytics;
    if (!events?.length || !tracingUrl) return;
    const response = await fetch(`${tracingUrl}/vantorel-mobile`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json', 'X-Honeycomb-Team': tracingKey },
      body: JSON.stringify(events),
    });
    if (!response.ok) throw new Error(`HTTP ${response.status}: ${response.statusText}`);
  },
};
