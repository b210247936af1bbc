/*
 * Builds the gallery section for the search bar in its various states. A factory wraps the bar in
 * Controlled, which holds the query, so typing and clearing work in the examples.
 */
import type { ComponentProps } from 'react';
import SearchBar from '../../src/components/inputs/SearchBar.component';
import Icon from '../../src/components/Icon.component';
import { Controlled } from '../Controlled';
import type { Example, Section } from '../section';

/**
 * The query and both handlers follow the spread, so they win over those in props; props.query is
 * just the starting text. Clearing is a change to the empty string.
 */
const bar = (name: string, props: ComponentProps<typeof SearchBar>): Example => ({
  name,
  element: (
    <Controlled start={props.query ?? ''}>
      {(query, change) => (
        <SearchBar {...props} clearSearch={() => change('')} onChangeText={change} query={query} />
      )}
    </Controlled>
  ),
});

/**
 * The example with wrong characters spreads the factory's result to add a height, which the
 * factory itself does not take.
 */
const section: Section = {
  title: 'Search bar',
  examples: [
    bar('At rest', {}),
    bar('With a query', { query: 'Riley Stone', placeholder: 'Search contacts' }),
    bar('Long query', { query: 'A query that is longer than the bar is wide', placeholder: 'Search calls' }),
    bar('In a header', { shouldStartOpen: true, placeholder: 'Search tasks' }),
    bar('Without Cancel', { shouldHideCancel: true, placeholder: 'Search files' }),
    {
      ...bar('Wrong characters', { query: 'Ri$$', makeUserError: true, placeholder: 'Search bookings' }),
      height: 64,
    },
    bar('Wrong query', { query: '12', isQueryInvalid: true, placeholder: 'Search numbers' }),
    bar('With a control', { rightRender: () => <Icon name="filter" />, placeholder: 'Search notes' }),
    bar('Disabled', { isDisabled: true, placeholder: 'Search mails' }),
  ],
};

export default section;
