/*
 * Shows the log records kept in the store, narrowed by a search text that lives only in this
 * screen. The list is filtered again on each render, so records added while the screen is open
 * appear as soon as they match.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import type { LogRecord } from '../analytics/InAppLogger';
import SearchBar from '../components/inputs/SearchBar.component';
import Page from '../components/Page.component';
import { useAppSelector } from '../state/hooks';
import { spacing } from '../theme/DesignSystem';
import { Typography } from '../theme/Typography';

/**
 * The locale is set on this one date, so the format does not follow the app's language. Strings
 * are printed as they are, because JSON would add quotes and escape their line breaks.
 */
const LogEntry = ({ date, level, data }: LogRecord) => (
  <View style={styles.entry}>
    <Typography.monoNumber
      strong
    >{`[${dayjs(date).locale('en').format('MMM Do YYYY, h:mm:ss a')}] ${level}`}</Typography.monoNumber>
    {data.map((value, index) => (
      <Typography.monoNumber key={index} selectable>
        {typeof value === 'string' ? value : JSON.stringify(value, null, 2)}
      </Typography.monoNumber>
    ))}
  </View>
);

export function LoggerScreen() {
  const logs = useAppSelector(({ logger }) => logger.logs);
  const [filter, setFilter] = useState('');
  // Searches the JSON of the whole record, so the level and even field names match: `data` finds
  // records by the name of that field. Case is ignored, and an empty filter keeps every record.
  const listed = logs.filter((record) => JSON.stringify(record).toLowerCase().includes(filter.toLowerCase()));
  return (
    <Page>
      <SearchBar
        clearSearch={() => setFilter('')}
        onChangeText={setFilter}
        placeholder="Filter"
        query={filter}
      />
      <FlatList
        contentContainerStyle={styles.list}
        data={listed}
        renderItem={({ item }) => <LogEntry {...item} />}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: spacing.s3 },
  entry: { paddingVertical: spacing.s2 },
});
