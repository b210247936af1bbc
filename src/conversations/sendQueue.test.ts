/*
 * Checks that sends of one kind wait for each other within a conversation while texts and pictures
 * overtake one another.
 */
import { setTimeout as sleep } from 'node:timers/promises';
import { asTransactionalNumber } from '../formatting/transactionalNumber';
import { sendInTurn } from './sendQueue';

test('texts keep their order, and so do pictures', async () => {
  const phoneNumber = asTransactionalNumber('15035550100');
  const sent: string[] = [];
  const send = (kid: string, uri?: string, isEnded?: Promise<void>) =>
    sendInTurn({
      timelineId: phoneNumber,
      kid,
      prepare: async () => ({ kid, phoneNumber, mediaPreview: uri ? { uri } : undefined }),
      send: async () => {
        await isEnded;
        return sent.push(kid) > 0;
      },
    });
  void send('One', undefined, sleep(100));
  void send('Cake', 'cake.png', sleep(50));
  await send('Bread', 'bread.png');
  await send('Two');
  // Cake ends after about 50 ms and releases Bread; One ends at 100 ms and releases Two, which was
  // queued behind it.
  expect(sent).toEqual(['Cake', 'Bread', 'One', 'Two']);
});
