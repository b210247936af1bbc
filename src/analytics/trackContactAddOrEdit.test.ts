/*
 * Checks which field names are reported for an edited contact; the click tracker is replaced, so
 * nothing is sent.
 */
import { Analytics } from './Analytics';
import { trackContactAddOrEdit } from './trackContactAddOrEdit';

test('a saved contact is reported by the names of its filled fields', () => {
  const trackClick = jest.spyOn(Analytics, 'trackClick').mockImplementation(() => {});
  // Two fields share the type Text, but the report names it once. The empty familyName and tags
  // don't appear.
  const customFields = [{ type: 'Text' }, { type: 'Date' }, { type: 'Text' }];
  const contact = {
    id: 'a',
    givenName: 'Ann',
    familyName: '',
    tags: [],
    phones: ['1'],
    contactType: 'Lead',
    customFields,
  };
  trackContactAddOrEdit(false, contact, { type: 'Manual' });
  expect(trackClick).toHaveBeenCalledWith('Edit contact - Submit', {
    type: 'Manual',
    contactType: 'Lead',
    includedFields: ['givenName', 'phones', 'customField-Text', 'customField-Date'],
  });
});
