/*
 * Drives the session recording service with a hand-made client that collects the names of the
 * events it receives. The test announces sessions itself, so it decides when events start to
 * count.
 */
import { SessionRecording, type RecordingClient } from './FullStoryService';

function recording() {
  const sent: string[] = [];
  // Does nothing until the service registers its listener through onReady. The returned announce
  // reads this variable when it is called, so it reaches the registered listener.
  let announce: (session: { id: string; url: string } | null) => void = () => undefined;
  const client = {
    onReady: (listener: typeof announce) => void (announce = listener),
    event: (name: string) => void sent.push(name),
    restart: () => undefined,
    shutdown: () => undefined,
  } as unknown as RecordingClient;
  return { sent, service: new SessionRecording(client), announce: (id: string) => announce({ id, url: '' }) };
}

test('events count from the first session to the shutdown, and a restart does not bring them back', async () => {
  const { announce, sent, service } = recording();
  await service.event('too early', {});
  announce('');
  await service.event('no session yet', {});
  announce('s1');
  await service.event('recorded', {});
  await service.shutdown();
  await service.restart();
  await service.event('too late', {});
  expect(sent).toEqual(['recorded']);
});
