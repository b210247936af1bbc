/*
 * Runs the app against a local test service and signs two users in to the same account in turn. It
 * checks that drafts, unsent emails and learning progress are put aside for the user who leaves
 * and handed back on return, while booking links are deleted. The helper open signs a user in and
 * reports what that user finds, so the order of its calls is the test itself.
 */
import { startApp } from '../../jest/startApp';
import type { Service } from '../../service/index.ts';
import { startForTests, untilQuiet } from '../../service/testClient.ts';
import type * as Appointments from '../appointments/appointmentsWriter';
import { updateMessageInput } from '../conversations/conversationScreensReducer';
import type * as Emails from '../emails/unsentEmails';
import type { TransactionalNumber } from '../formatting/transactionalNumber';
import { AppActions } from '../state/AppActions';
import { SessionActions } from '../state/SessionActions';
import { AccountDetailsActions } from './AccountDetailsActions';

jest.mock('../host/launcherBadge', () => ({ setLauncherBadge: async () => {} }));
jest.mock('../navigation/NavigationService', () => ({ NavigationService: { navigate: jest.fn() } }));

const CUSTOMER = '15035550110' as TransactionalNumber;
const account = { legacyId: 'harborbakery', name: '', type: '' };

let service: Service;
beforeAll(async () => {
  // The failures provoked below are logged as errors, which would clutter the test output.
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  service = await startForTests();
});
afterAll(() => service.close());

test('another user of the account finds none of the first one’s texts, links and lessons, who gets them back', async () => {
  const app = await startApp(service);
  const { createOrUpdateAppointmentTypes, getAppointmentTypeCount } = app.load<typeof Appointments>(
    'appointments/appointmentsWriter',
  );
  const { deliverEmail, findUnsent } = app.load<typeof Emails>('emails/unsentEmails');
  const emailAddress = 'ann@example.com';
  // The account counts as known, so the records aren't reset and only the change of user can
  // remove anything.
  const open = async (email: string) => {
    const { authToken } = service.tokens.issue(email);
    app.dispatch({ type: SessionActions.LOGIN_SUCCESS, token: authToken });
    app.dispatch({ type: SessionActions.ACCOUNT_SET_SUCCESS, account, isNewAccount: false });
    // A fetch of the appointment types follows the account details. It is made to fail so that it
    // can't alter the link count that the test reads.
    service.control.fail({ contains: 'appointmentTypes' }, { contains: 'integrations', status: 500 });
    // SUCCESS comes only after changeUser has finished, so the exchange of belongings is complete
    // when the state is read.
    await app.run(AccountDetailsActions.load(), AccountDetailsActions.SUCCESS);
    const { app: slice, conversationScreens } = app.getState();
    return {
      draft: conversationScreens[CUSTOMER]?.messageInput.body,
      email: (await findUnsent({ emailAddress }))?.body,
      hasLearned: Boolean(slice.learnBasics.call),
      linkCount: await getAppointmentTypeCount(),
    };
  };
  // Makes Maya the stored user. There is no former user yet, so nothing is put aside.
  await open('maya@harborbakery.example');
  app.dispatch(updateMessageInput(CUSTOMER, { phoneNumber: CUSTOMER, body: 'Your cake' }));
  app.dispatch(AppActions.setLearnBasicCard('call', true));
  // The refused request makes deliverEmail reject and leaves the email among the unsent ones,
  // where findUnsent can find it.
  service.control.fail({ contains: 'sendEmail', status: 503 });
  const email = { body: '', subject: '', to: emailAddress };
  await expect(deliverEmail('1', { draft: { body: 'Your bill', emailAddress }, email })).rejects.toThrow();
  await createOrUpdateAppointmentTypes([{ id: '1', title: 'Tasting', bookingLink: 'maya' } as never]);

  const mayas = { draft: 'Your cake', email: 'Your bill', hasLearned: true };
  // The same user again: changeUser returns early, so even the booking link is still there.
  expect(await open('maya@harborbakery.example')).toEqual({ ...mayas, linkCount: 1 });
  expect(await open('tom@harborbakery.example')).toEqual({
    draft: undefined,
    email: undefined,
    hasLearned: false,
    linkCount: 0,
  });
  // Matched loosely because linkCount is not expected back: links are deleted on a change of user,
  // not put aside.
  expect(await open('maya@harborbakery.example')).toMatchObject(mayas);
  // Lets outstanding requests end before the service is closed.
  await untilQuiet(service);
});
