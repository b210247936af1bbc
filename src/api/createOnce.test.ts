/*
 * Creates a record, then loses the request for an equal one, and expects an error instead of the
 * first record. Each case supplies the creating call and the text that selects its request. The
 * cases share one service, so records of earlier cases stay there.
 */
import { startApp, type TestApp } from '../../jest/startApp';
import type { Service } from '../../service/index.ts';
import { startForTests, untilQuiet } from '../../service/testClient.ts';
import type * as Emails from '../emails/emailApi';
import type * as Money from '../money/invoicesApi';
import type * as Notes from '../tasks/notes/notesGql';
import type * as Templates from '../templates/communicationTemplatesGql';

const contactId = 1001;

let service: Service;
beforeAll(async () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  service = await startForTests({ size: 5 });
});
afterAll(async () => {
  await untilQuiet(service);
  await service.close();
});

test.each<[string, string, (app: TestApp) => Promise<unknown>]>([
  [
    'invoice',
    'createOrUpdateInvoice',
    ({ load }) => {
      const items = [{ name: 'Tart', description: null, price: 4, quantity: 2 }];
      return load<typeof Money>('money/invoicesApi').createOrUpdateInvoice({ contactId, items });
    },
  ],
  [
    'note',
    'updateOrCreateNote',
    ({ load }) =>
      load<typeof Notes>('tasks/notes/notesGql').updateOrCreateNote({
        id: null,
        contactId,
        body: 'No answer',
      }),
  ],
  [
    'template',
    'createOrUpdateTemplate',
    ({ load }) =>
      load<typeof Templates>('templates/communicationTemplatesGql').createOrUpdateTemplate({
        mediaType: 'PLAIN_TEXT',
        title: 'Thanks',
        content: 'Thank you!',
      }),
  ],
  [
    'e-mail',
    'sendEmail',
    async ({ load }) => {
      const to = service.state.accounts.get('harborbakery')!.contacts.get(contactId)!.emailAddresses![0]
        .email!;
      const { getEmailList, sendEmail } = load<typeof Emails>('emails/emailApi');
      await sendEmail({ to, recipient: contactId, subject: 'Thanks', body: 'Thank you!' });
      // Fetching the list lets the phone learn the first e-mail's id, so a look-up can rule that
      // e-mail out although it was created moments ago.
      await getEmailList(contactId);
    },
  ],
])('a second %s that never arrives is not mistaken for an equal one', async (_name, contains, create) => {
  const app = await startApp(service);
  app.setConnected(true);
  // Must succeed before the fault is set: the equal record has to exist for a look-up to find it.
  await create(app);
  // With `times: 1` only the creation is dropped. Later requests get through, so the error can't
  // come from an unreachable service.
  service.control.fail({ contains, drop: true, times: 1 });
  await expect(create(app)).rejects.toThrow();
});
