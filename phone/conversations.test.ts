/*
 * Plays conversations on the phone and compares them with what the service holds afterwards. The
 * first two tests send messages and wait for each to become the last element of the conversation;
 * the third restarts the app while the camera is open and looks for the draft.
 */
import { NEW_CUSTOMER } from '../service/modules/conversations/sampleConversations.ts';
import { Modals } from '../src/navigation/routes.ts';
import { phoneTest } from './harness/phoneTest.ts';

phoneTest('a text, the business card and a picture reach the service', async (phone) => {
  // A function rather than a value, so that each poll reads the element that is last at that
  // moment.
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
  // The card sent before also has `mediaUrls`, so their presence alone would be met too early. The
  // content type tells the picture from the card.
  await phone.until(
    'the picture to reach the service',
    () => last().mediaUrls?.[0].contentType === 'image/jpeg',
  );
});

phoneTest('a customer from abroad is texted and called back by the whole number', async (phone) => {
  // The key is the whole number in digits: '+47 406 12 345' becomes '4740612345'. The optional
  // steps let the poll go on while there is no such conversation.
  const last = () =>
    phone.service.state.accounts.get('harborbakery')!.conversations.get('4740612345')?.elements.at(-1)?.data;
  phone.store.dispatch({ type: 'APP_FTU_CALL_ENABLED' });
  phone.service.play('A text arrives', { from: '+47 406 12 345', text: 'Har dere glutenfritt?' });

  await phone.tap('testid-communication-tab-id');
  await phone.find('+47 406 12 345');
  await phone.tap('Har dere glutenfritt?');
  await phone.reach(Modals.CONVERSATION);
  await phone.type('message', 'Ja');
  await phone.tap('conversationScreen.send');
  await phone.until('the text to reach the service', () => last()?.message === 'Ja');
  await phone.tap('Call');
  await phone.until('the call', () => last()?.callType === 'outgoing');
});

phoneTest('a photo waits in its draft when Android ends the app behind the camera', async (phone) => {
  const openConversation = async () => {
    await phone.tap('testid-communication-tab-id');
    await phone.tap('Do you have any gluten-free bread today?');
    await phone.reach(Modals.CONVERSATION);
  };
  await openConversation();
  phone.device.pictures.choose('nothing yet');
  await phone.tap('Take a photo');
  // The restart must come after the app has called the camera, or there would be no pending photo
  // to return.
  await phone.until('the camera', () => phone.calls('ExponentImagePicker.launchCameraAsync').length > 0);
  // `start` ends the running app and hands over the new device before the entry script runs, so
  // the photo is already there when the app starts. The disk is kept across the two.
  phone.start(({ pictures }) => pictures.returnWithPhoto());
  await openConversation();
  await phone.find('conversation-attachment-send-button');
});
