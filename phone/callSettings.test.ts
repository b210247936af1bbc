/*
 * Records a voicemail greeting through the screens and checks the file that the service received.
 */
import assert from 'node:assert/strict';
import { RouteNames } from '../src/navigation/routes.ts';
import { phoneTest } from './harness/phoneTest.ts';

phoneTest('a greeting is recorded, uploaded as AAC and becomes the preferred one', async (phone) => {
  const { accounts, files } = phone.service.state;
  // A function, because saving changes the id: the wait below reads it anew and ends once it names
  // an uploaded file.
  const preferredId = () => accounts.get('harborbakery')!.line.details!.voicemailGreetingId!;
  // Granted beforehand, so that recording can start without a prompt.
  phone.device.permissions.grant('RECORD_AUDIO');

  await phone.open(RouteNames.VOICEMAIL_GREETING_LIST);
  await phone.tap('Add a custom voicemail greeting');
  await phone.tap('Tap to record your voicemail greeting');
  await phone.tap('Stop');
  await phone.find('Re-record');
  await phone.tap('Save');
  const { name, type } = await phone.until('the upload', () => files.get(preferredId()));
  assert.deepEqual([name, type], ['custom_greeting_1.aac', 'audio/x-aac']);
  await phone.find('Custom greeting 1');
});
