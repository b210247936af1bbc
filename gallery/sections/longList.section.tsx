/*
 * Sets two virtualized lists of ten thousand rows side by side, one with full list rows and one
 * with bare text. Both go through the same helper with the same data, so they differ just in what
 * a row draws.
 */
import { FlashList } from '@shopify/flash-list';
import type { ReactElement } from 'react';
import { Text } from 'react-native';
import ListItem from '../../src/components/listItem/ListItem.component';
import { LeadingAvatar, TrailingDate } from '../../src/components/listItem/ListItemParts';
import type { Section } from '../section';

const ROWS = Array.from({ length: 10_000 }, (_, index) => index);
/**
 * One day in milliseconds, 24 * 60 * 60 * 1000. Multiplied by the index it gives each row its own
 * date: row 365 falls on 1 January 1971 in UTC.
 */
const DAY = 86_400_000;

/**
 * String works as keyExtractor because the items are distinct numbers and it ignores the index
 * passed second.
 */
const list = (renderRow: (index: number) => ReactElement) => (
  <FlashList data={ROWS} keyExtractor={String} renderItem={({ item }) => renderRow(item)} />
);

/** The benchmark scrolls the first list against the second. */
const section: Section = {
  title: 'Ten thousand rows',
  examples: [
    {
      name: 'Rows of the kit',
      height: 400,
      element: list((index) => (
        <ListItem
          description={`Called ${index} times, last about the roof`}
          isRecycler
          leading={
            <LeadingAvatar contact={{ id: String(index), givenName: 'Ada', familyName: `Moss ${index}` }} />
          }
          onPress={() => {}}
          title={`Ada Moss ${index}`}
          trailing={<TrailingDate date={index * DAY} />}
        />
      )),
    },
    {
      name: 'Plain text',
      height: 400,
      element: list((index) => <Text style={{ height: 72 }}>Row {index}</Text>),
    },
  ],
};

export default section;
