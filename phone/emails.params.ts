/*
 * Supplies parameters for the email and template routes. Some are fixed values, while those of a
 * contact's emails come from the app's database.
 */
import { Modals, RouteNames } from '../src/navigation/routes.ts';
import type { RouteParams } from './harness/routeWalk.ts';

const template = { title: 'Cake order', subject: 'Your order', content: 'Hi [[contact.first_name]]' };

export const routeParams: RouteParams = {
  [Modals.EMAIL_FORM]: async () => ({
    displayName: 'Ann',
    emailAddress: 'ann@mail.example',
    body: '<p>Hi</p>',
    isSendingVCF: true,
  }),
  [RouteNames.CONTACT_EMAILS]: async (app) => ({
    contact: await app.row('Contacts', ({ cache_emailAddress }) => cache_emailAddress),
  }),
  [RouteNames.CONTACT_EMAIL_DETAILS]: async (app) => {
    // The emails are requested for contact 1001 in particular, once its record is there.
    const { contactId } = await app.row('Contacts', ({ contactId }) => contactId === 1001);
    // The dispatch only starts the fetch. On `Phone`, the `row` call that follows waits until an
    // email record exists.
    await app.dispatch({ type: 'FETCH_EMAILS', contactId });
    const { id, emailId } = await app.row('Emails');
    return { id, emailId };
  },
  [Modals.TEMPLATE_MANAGER]: async () => ({ mediaType: 'HTML' }),
  [Modals.TEMPLATE_EDITOR_EMAIL]: async () => ({ communicationTemplate: template }),
  [Modals.TEMPLATE_EDITOR_SMS]: async () => ({ communicationTemplate: template }),
};
