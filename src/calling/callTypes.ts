export const CallStatus = {
  ringing: 'ringing',
  queued: 'queued',
  initiated: 'initiated',
  inprogress: 'in-progress',
  completed: 'completed',
  busy: 'busy',
  noAnswer: 'no-answer',
  canceled: 'canceled',
  failed: 'failed',
  voicemail: 'voicemail',
} as const;

/** Who logged a call: the business line's telephony service, or this app. */
export const CallSource = { twilio: 'twilio', device: 'device' } as const;

export const CallState = {
  CONNECTED: 'Connected',
  DIALING: 'Dialing',
  DISCONNECTED: 'Disconnected',
  INCOMING: 'Incoming',
  MISSED: 'Missed',
  OFFHOOK: 'Offhook',
} as const;

/** Callbacks for the caller of `makeCall`. */
export type CallStateConfig = Partial<
  Record<'connected' | 'dialing' | 'disconnected' | 'incoming' | 'missed' | 'offHook', () => void>
>;

/** A stored contact, or a plain object with the same fields. */
export interface CalledContact {
  id: string;
  contactId?: number | null;
  givenName?: string | null;
  familyName?: string | null;
}
