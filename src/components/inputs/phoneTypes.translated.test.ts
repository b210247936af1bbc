/*
 * Checks in Spanish that only a type's label is translated, while its value keeps the offered
 * English spelling.
 */
import { getTypeChoices } from './phoneTypes';

jest.mock('../../host/localization', () => ({ getLanguage: () => 'es' }));

test('in another language a type is shown translated and stored in English', () => {
  const { options, selected } = getTypeChoices(['Work', 'Mobile'], 'MOBILE');
  expect(options[0]).toEqual({ value: 'Work', label: 'Trabajo' });
  expect(selected).toEqual({ value: 'Mobile', label: 'Móvil' });
});
