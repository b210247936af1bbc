/*
 * Shows whether any records wait in the retry queue and how many rows each local table holds.
 * Opening the screen also writes the queue to the in-app log, reduced to ids. The counts are read
 * once and appear together when the last of them is known.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { InAppLogger } from '../analytics/InAppLogger';
import Divider from '../components/Divider.component';
import Page from '../components/Page.component';
import { getRecordCount } from '../database/recordHelpers';
import type { TableName } from '../database/recordTypes';
import { RetryRecords } from '../database/RetryRecords';
import { schemas } from '../database/schemas';
import { spacing } from '../theme/DesignSystem';
import { Typography } from '../theme/Typography';
import { logError } from '../utils/logError';

/** The waiting records hold customers' names and texts, so the log gets only their ids. */
const keepIds = (_key: string, value: unknown) =>
  Array.isArray(value) ? value.map((record: { id?: unknown } | null) => String(record?.id)) : value;

/**
 * Starts all counts at once, yet `Promise.all` returns the lines in the order of `schemas`. If one
 * count fails the whole promise rejects, and no line is shown.
 */
const countRows = () =>
  Promise.all(
    schemas.map(
      async ({ name }) => `${name} count: ${await getRecordCount({ tableName: name as TableName })}`,
    ),
  );

/** The retry queue and the row counts of the local database. */
export function MetadataScreen() {
  // Read only at the first render, so the text does not follow the queue while the screen is open,
  // and the effect below is not repeated because of it.
  const [hasRetries] = useState(() => Object.keys(RetryRecords.getRetries()).length > 0);
  const [counts, setCounts] = useState<string[]>([]);
  useEffect(() => {
    // `keepIds` replaces each array on the way into the JSON, so `[{ id: 'a1', name: 'x' }]`
    // becomes `['a1']`. Parsing it again hands the logger a plain copy instead of the queue
    // itself.
    if (hasRetries) InAppLogger.info(JSON.parse(JSON.stringify(RetryRecords.getRetries(), keepIds)));
    countRows().then(setCounts, (error) => logError('Unable to count the rows', error));
  }, [hasRetries]);

  return (
    <Page contentContainerStyle={styles.page} isScrollView>
      <Typography.header3 accessibilityRole="header">Retry queue</Typography.header3>
      <Typography.body1>{`Retries exist: ${hasRetries}`}</Typography.body1>
      <View style={styles.divider}>
        <Divider />
      </View>
      <Typography.header3 accessibilityRole="header">SQLite counts</Typography.header3>
      {counts.map((line) => (
        <Typography.body1 key={line}>{line}</Typography.body1>
      ))}
    </Page>
  );
}

const styles = StyleSheet.create({ page: { padding: spacing.s3 }, divider: { paddingVertical: spacing.s3 } });
