/*
 * Renders the developer functions as titled sections of rows and runs one when its row is pressed.
 * Titles, labels and their order come from the `functions` object, whose keys also serve as React
 * keys.
 */
import { Fragment } from 'react';
import { StyleSheet } from 'react-native';
import Divider from '../components/Divider.component';
import Page from '../components/Page.component';
import Pressable from '../components/Pressable.component';
import { colors, spacing } from '../theme/DesignSystem';
import { Typography } from '../theme/Typography';
import { logError } from '../utils/logError';
import { functions } from './functions';

/**
 * Nobody waits for this promise, so failures must be caught here, or they would become unhandled
 * rejections.
 */
async function run(label: string, action: () => unknown): Promise<void> {
  try {
    // Inside the `try`, the await covers both an action that throws at once and one whose promise
    // rejects later; a plain return value passes through.
    await action();
  } catch (error) {
    logError(label, error);
  }
}

export const FunctionsContainer = () => (
  <Page isScrollView>
    {Object.entries(functions).map(([title, rows]) => (
      <Fragment key={title}>
        <Typography.body2 accessibilityRole="header" strong style={styles.title}>
          {title}
        </Typography.body2>
        {Object.entries(rows).map(([label, action]) => (
          <Fragment key={label}>
            <Divider />
            <Pressable onPress={() => run(label, action)} style={styles.row} type="highlight">
              <Typography.body1>{label}</Typography.body1>
            </Pressable>
          </Fragment>
        ))}
      </Fragment>
    ))}
  </Page>
);

const styles = StyleSheet.create({
  title: { paddingHorizontal: spacing.s3, paddingVertical: spacing.s1, backgroundColor: colors.colorGray20 },
  row: { padding: spacing.s3 },
});
