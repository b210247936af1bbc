/*
 * Shows a scrolling form, list pages with and without sections, and the searchable list in several
 * states. One helper makes numbered strings that serve as field titles, row data and keys alike,
 * and another fills in the props common to the searchable lists.
 */
import type { ComponentProps } from 'react';
import Form from '../../src/components/Form.component';
import Input from '../../src/components/inputs/Input.component';
import ListItem from '../../src/components/listItem/ListItem.component';
import ListPage from '../../src/components/ListPage.component';
import { SearchableList } from '../../src/components/SearchableList.component';
import { Controlled } from '../Controlled';
import type { Example, Section } from '../section';

/**
 * rows(3, 'Call') gives 'Call 1' to 'Call 3'. The strings are used as keys, so lists shown
 * together need different titles, as 'Call' and 'Message' have.
 */
const rows = (count: number, title: string) => Array.from({ length: count }, (_, i) => `${title} ${i + 1}`);
const renderItem = ({ item }: { item: string }) => (
  <ListItem description="Roofing" onPress={() => {}} title={item} />
);

/**
 * props is spread last, so an example's own data replaces the empty array. An example that passes
 * no data keeps it: {} shows an empty list with isLoaded unset, and { isLoaded: true, query: 'Zz'
 * } an empty one that has finished loading.
 */
const records = (name: string, props: Partial<ComponentProps<typeof SearchableList<string>>>): Example => ({
  name,
  height: 320,
  element: <SearchableList data={[]} keyExtractor={(row) => row} renderItem={renderItem} {...props} />,
});

const section: Section = {
  title: 'Forms and list pages',
  examples: [
    {
      name: 'Form',
      height: 320,
      element: (
        <Form padded>
          {rows(8, 'Field').map((title) => (
            <Controlled key={title} start="">
              {(value, change) => <Input onChangeText={change} title={title} value={value} />}
            </Controlled>
          ))}
        </Form>
      ),
    },
    {
      name: 'Sections',
      height: 320,
      element: (
        <ListPage
          keyExtractor={(row) => row}
          renderItem={renderItem}
          sections={[
            { title: 'Today', data: rows(3, 'Call') },
            { title: 'Nothing to show', data: [] },
            { title: 'Yesterday', data: rows(12, 'Message') },
          ]}
        />
      ),
    },
    {
      name: 'No sections',
      height: 120,
      element: <ListPage keyExtractor={(row) => row} renderItem={renderItem} sections={[]} />,
    },
    records('Records', { data: rows(40, 'Contact'), hasDividers: true }),
    records('Records behind a search', { data: rows(4, 'Contact'), isFocused: true, query: 'C' }),
    records('Records on their way', {}),
    records('No record found', { isLoaded: true, query: 'Zz' }),
  ],
};

export default section;
