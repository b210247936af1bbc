import { startApp } from '../../jest/startApp';
import { startForTests, untilQuiet } from '../../service/testClient.ts';
import { CommunicationTemplateActions } from './CommunicationTemplateActions';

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
  service.control.fail(
    { contains: 'createOrUpdateTemplate', times: 1, loseAnswer: true },
    { contains: 'getTemplates', times: 1, drop: true },
  );
  expect(await save()).toBe(CREATE_OR_UPDATE_TEMPLATE_FAIL);
  expect(await save()).toBe(CREATE_OR_UPDATE_TEMPLATE_SUCCESS);
  const stored = [...service.state.accounts.get('harborbakery')!.templates.values()];
  expect(stored.filter(({ title }) => title === 'Thanks')).toHaveLength(1);
  await untilQuiet(service);
  await service.close();
});
