import { setTimeout as sleep } from 'node:timers/promises';
import { asTransactionalNumber } from '../formatting/transactionalNumber';
import { sendInTurn } from './sendQueue';

test('a picture that is faster than the text before it lets no later text overtake that one', async () => {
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
  await send('Picture', 'cake.png');
  await send('Two');
  expect(sent).toEqual(['Picture', 'One', 'Two']);
});
