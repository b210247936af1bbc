/*
 * Sends events and identities of the session recording to the address in the settings. The client
 * stamps entries with a time and a session id and passes them to the event sink. SessionRecording
 * wraps it, holds back events and user data unless ready, and turns failed session questions into
 * false. A shared instance is created when the module loads, so its session id lasts as long as
 * the loaded module.
 */
import { settings } from '../config/settings';
import { randomUuid } from '../host/digest';
import { logError } from '../utils/logError';
import { createEventSink } from './eventSink';

export const FullStoryClasses = Object.freeze({
  EXCLUDE: 'fs-exclude',
  MASK: 'fs-mask',
  UNMASK: 'fs-unmask',
  EXCLUDE_WOC: 'fs-exclude-without-consent',
  MASK_WOC: 'fs-mask-without-consent',
  UNMASK_WC: 'fs-unmask-with-consent',
});

type Session = { id: string; url: string };

/** A thin client for the session-recording service: it sends events and identities. */
function createRecordingClient(url: string) {
  const sink = createEventSink(url);
  // Without a URL there is no session: send then does nothing, onReady reports null, and ready
  // stays false.
  const session: Session | null = url ? { id: randomUuid(), url } : null;
  const send = (entry: object) => {
    // entry is spread last, so a key time or session in it would replace the stamp.
    if (session) sink.send({ time: new Date().toISOString(), session: session.id, ...entry });
  };
  return {
    // Start at once: this module loads with its first event, which would otherwise be dropped.
    onReady: (listener: (session: Session | null) => void) => listener(session),
    restart: () => send({ control: 'restart' }),
    shutdown: () => send({ control: 'shutdown' }),
    anonymize: () => send({ control: 'anonymize' }),
    consent: (granted: boolean) => send({ control: 'consent', granted }),
    event: (event: string, properties: object) => send({ event, properties }),
    identify: (uid: string | undefined, userVars: object) => send({ uid, userVars }),
    setUserVars: (userVars: object) => send({ userVars }),
    getCurrentSession: async () => session?.id ?? null,
    getCurrentSessionURL: async () => session?.url ?? null,
  };
}

export type RecordingClient = ReturnType<typeof createRecordingClient>;

/** The session-recording facade. Events before the first session are dropped. */
export class SessionRecording {
  /**
   * Set before the constructor's body runs, so it can't undo the true that a listener called at
   * once may set.
   */
  ready = false;

  constructor(private readonly client: RecordingClient) {
    client.onReady((session) => {
      if (session?.id) this.ready = true;
    });
  }

  async restart(): Promise<void> {
    this.client.restart();
  }

  async shutdown(): Promise<void> {
    this.client.shutdown();
    // From here on event, identify and setUserVars do nothing; the control messages don't look at
    // ready.
    this.ready = false;
  }

  async anonymize(): Promise<void> {
    this.client.anonymize();
  }

  async consent(granted: boolean): Promise<void> {
    this.client.consent(granted);
  }

  async event(name: string, properties: object): Promise<void> {
    if (this.ready) this.client.event(name, properties);
  }

  async identify(uid: string | undefined, userVars: object): Promise<void> {
    if (this.ready) this.client.identify(uid, userVars);
  }

  async setUserVars(userVars: { eventName: string; data: object }): Promise<void> {
    if (this.ready) this.client.setUserVars(userVars);
  }

  /**
   * Null means that there is no session, false that asking for it failed.
   */
  getCurrentSession(): Promise<string | false | null> {
    return this.ask('getCurrentSession');
  }

  getCurrentSessionURL(): Promise<string | false | null> {
    return this.ask('getCurrentSessionURL');
  }

  private async ask(question: 'getCurrentSession' | 'getCurrentSessionURL') {
    try {
      // The await keeps a rejected promise inside the try; a bare return would let it pass the
      // catch.
      return await this.client[question]();
    } catch (error) {
      logError(`FullStory ${question} err: `, error);
      return false;
    }
  }
}

export const FullStoryService = new SessionRecording(createRecordingClient(settings.analytics.recordingUrl));
