/*
 * Runs template saves against a test service to check what is stored and what is kept when answers
 * get lost, requests fail or saves overlap. `service.control.fail` plans the failures, `app.run`
 * dispatches a save and resolves with the type of the action that ended it, and `service.state`
 * shows what the service holds. Every test waits for `untilQuiet` before it closes the service.
 */
import { startApp } from '../../jest/startApp';
import { startForTests, untilQuiet } from '../../service/testClient.ts';
import { CommunicationTemplateActions } from './CommunicationTemplateActions';
import type * as Unsaved from './unsavedTemplates';

const { CREATE_OR_UPDATE_TEMPLATE_FAIL, CREATE_OR_UPDATE_TEMPLATE_SUCCESS } = CommunicationTemplateActions;

test('a new template whose response is lost is stored once, at the latest by Retry', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const service = await startForTests();
  const app = await startApp(service);
  const template = {
    mediaType: 'HTML',
    templateKind: 'CUSTOM',
    title: 'Thanks',
    subject: 'Hi',
    content: 'Hi',
  };
  const save = () =>
    app.run(
      CommunicationTemplateActions.createOrUpdate({ template }),
      CREATE_OR_UPDATE_TEMPLATE_SUCCESS,
      CREATE_OR_UPDATE_TEMPLATE_FAIL,
    );
  // The first save loses its answer, and one query of the list is dropped too, so the list can't
  // make up for the lost answer at that point.
  service.control.fail(
    { contains: 'createOrUpdateTemplate', times: 1, loseAnswer: true },
    { contains: 'getTemplates', times: 1, drop: true },
  );
  expect(await save()).toBe(CREATE_OR_UPDATE_TEMPLATE_FAIL);
  expect(await save()).toBe(CREATE_OR_UPDATE_TEMPLATE_SUCCESS);
  const stored = [...service.state.accounts.get('harborbakery')!.templates.values()];
  // A second entry would mean that the repeated save had created the template again.
  expect(stored.filter(({ title }) => title === 'Thanks')).toHaveLength(1);
  await untilQuiet(service);
  await service.close();
});

test('a new title leaves the text that a colleague has changed, also by Retry', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const service = await startForTests();
  const app = await startApp(service);
  const { templates } = service.state.accounts.get('harborbakery')!;
  const { mediaType, title, subject, content } = templates.get('T1')!;
  const opened = { id: 'T1', mediaType, title, subject, content };
  // The colleague's change comes after `opened` was copied, so the content that the save carries
  // is out of date.
  templates.set('T1', { ...templates.get('T1')!, content: 'We are open until 8.' });
  const save = () =>
    app.run(
      CommunicationTemplateActions.createOrUpdate({ template: { ...opened, title: 'Pickup' }, opened }),
      CREATE_OR_UPDATE_TEMPLATE_FAIL,
      CREATE_OR_UPDATE_TEMPLATE_SUCCESS,
    );
  service.control.fail({ contains: 'createOrUpdateTemplate', times: 1, loseAnswer: true });
  // The elements are evaluated in order, so the second save starts only after the first has
  // failed.
  const outcomes = [await save(), await save()];
  await untilQuiet(service);
  await service.close();
  expect(outcomes).toEqual([CREATE_OR_UPDATE_TEMPLATE_FAIL, CREATE_OR_UPDATE_TEMPLATE_SUCCESS]);
  expect(templates.get('T1')).toMatchObject({ title: 'Pickup', content: 'We are open until 8.' });
});

// The last two columns are the text found while the first save is under way and the text found
// after both have ended.
test.each([
  ['a stored template opens with the change that is being saved last', 'T1', 'one', undefined],
  ['a new template opens empty, unless another could not be saved', undefined, undefined, 'one'],
])('%s', async (_name, id, meanwhile, afterwards) => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const service = await startForTests();
  const app = await startApp(service);
  // Loaded through the app instead of imported, because the kept changes live in the module's own
  // state.
  const { unsavedTemplates } = app.load<typeof Unsaved>('templates/unsavedTemplates');
  const opened = { id, mediaType: 'PLAIN_TEXT', templateKind: 'CUSTOM', title: 'Hours', subject: 'Hours' };
  const save = (content: string, end: string) =>
    app.run(CommunicationTemplateActions.createOrUpdate({ template: { ...opened, content }, opened }), end);
  const findText = () => unsavedTemplates.find(opened)?.template.content;
  service.control.fail({ contains: 'createOrUpdateTemplate', times: 1, errorStatus: 500 });
  // Not awaited yet, so that the next lookup happens before the outcome is known.
  const first = save('one', CREATE_OR_UPDATE_TEMPLATE_FAIL);
  expect(findText()).toBe(meanwhile);
  await Promise.all([first, save('two', CREATE_OR_UPDATE_TEMPLATE_SUCCESS)]);
  // For T1 the successful 'two' leaves nothing to restore. For the new template the failed 'one'
  // must still be found, although 'two' shares its key.
  expect(findText()).toBe(afterwards);
  await untilQuiet(service);
  await service.close();
});
