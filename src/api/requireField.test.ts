/*
 * Sends a deletion through the signed-in client while the service simulates failures, and checks
 * how the helpers classify what comes back. HTTP errors, GraphQL errors and a plain `false` take
 * different ways through the links, yet have to end in the same few answers.
 */
import type { Fault } from '../../service/control.ts';
import type { Service } from '../../service/index.ts';
import { signedInClient, startForTests } from '../../service/testClient.ts';
import { deleteTaskMutation } from '../tasks/tasks.graphql';
import type * as Required from './requireField';
import type * as Client from './VTGraphQL';

let service: Service;
beforeAll(async () => {
  service = await startForTests();
});
afterAll(() => service.close());

test.each<[string, Fault, string | null]>([
  ['an HTTP 403', { status: 403 }, 'forbidden'],
  ['an error with a 403', { errorStatus: 403 }, 'forbidden'],
  ['an HTTP 400', { status: 400 }, 'rejected'],
  ['an error with a 422', { errorStatus: 422 }, 'rejected'],
  ['false in place of a result', { denies: true }, 'rejected'],
  ['an outage', { status: 503 }, null],
  ['an error with a 500', { errorStatus: 500 }, null],
  ['the page of a network', { status: 403, notJson: true }, null],
  ['a lost connection', { drop: true }, null],
])('%s is told apart from the other failures', async (_name, fault, refusal) => {
  const { load } = await signedInClient(service);
  const { VTGraphQL } = load<typeof Client>('api/VTGraphQL');
  // Loaded the same way as the client, because `refusalOf` relies on `instanceof` and wouldn't
  // recognize errors from another copy of the classes.
  const { refusalOf, requireSuccess } = load<typeof Required>('api/requireField');
  // Set after the sign-in, which therefore isn't affected by the fault.
  service.control.fail({ path: '/graphql', ...fault });
  const change = async () =>
    requireSuccess(
      await VTGraphQL.mutate({ mutation: deleteTaskMutation, variables: { id: 1 } }),
      'deleteTask',
    );
  // An unexpected success would yield the mutation's result, which matches none of the expected
  // values.
  expect(await change().catch(refusalOf)).toBe(refusal);
});

test('a mutation without a result fails by an error, also one without a status, and by nothing else', async () => {
  const { load } = await signedInClient(service);
  const { VTGraphQL } = load<typeof Client>('api/VTGraphQL');
  const { requireNoErrors } = load<typeof Required>('api/requireField');
  const remove = async (id: unknown) =>
    requireNoErrors(
      await VTGraphQL.mutate({ mutation: deleteTaskMutation, variables: { id: id as number } }),
    );
  // The key `statusCode` counts even when its value is undefined, as for an error that carries no
  // status.
  await expect(remove('no number')).rejects.toThrow('has errors');
  // The denial brings a result but no errors, so this passes where `requireSuccess` would throw.
  service.control.fail({ contains: 'DeleteTask', denies: true });
  await expect(remove(1)).resolves.toBeUndefined();
});
