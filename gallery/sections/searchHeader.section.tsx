/*
 * Shows a header whose search bar slides over the title, driven by two pieces of state. The search
 * button opens the bar and cancel closes it. Cancel leaves the query alone, so it is still there
 * when the bar opens again; clearing empties it.
 */
import { useState } from 'react';
import { AnimatedSearchHeader } from '../../src/navigation/headers/AnimatedSearchHeader.component';
import type { Section } from '../section';

function Header() {
  const [isSearching, setIsSearching] = useState(false);
  const [query, setQuery] = useState('');
  return (
    <AnimatedSearchHeader
      onCancel={() => setIsSearching(false)}
      onChangeText={setQuery}
      onClear={() => setQuery('')}
      placeholder="Search contacts"
      query={query}
      rightButtons={[
        { iconName: 'search', accessibilityLabel: 'Search', onPress: () => setIsSearching(true) },
      ]}
      shouldShowSearchBar={isSearching}
      shouldShowTitle
      title="Contacts"
    />
  );
}

const section: Section = {
  title: 'Animated search header',
  examples: [{ name: 'The search bar slides over the title', element: <Header /> }],
};

export default section;
