import { NEW_CUSTOMER } from '../service/modules/conversations/sampleConversations.ts';
import { Modals } from '../src/navigation/routes.ts';
import { phoneTest } from './harness/phoneTest.ts';

phoneTest('a text, the business card and a picture reach the service', async (phone) => {
  const last = () =>
    phone.service.state.accounts.get('harborbakery')!.conversations.get(NEW_CUSTOMER)!.elements.at(-1)!.data;

  await phone.tap('testid-communication-tab-id');
  await phone.tap('Do you have any gluten-free bread today?');
  await phone.reach(Modals.CONVERSATION);
  await phone.type('message', 'Yes 🥖');
  await phone.tap('conversationScreen.send');
  await phone.until('the text to reach the service', () => last().message === 'Yes 🥖');
  await phone.tap('Attach your contact card');
  await phone.tap('conversation-attachment-send-button');
  await phone.until('the card to reach the service', () => last().mediaUrls);
  await phone.tap('Attach a photo or video');
  await phone.tap('conversation-attachment-send-button');
  await phone.until(
    'the picture to reach the service',
    () => last().mediaUrls?.[0].contentType === 'image/jpeg',
  );
});
