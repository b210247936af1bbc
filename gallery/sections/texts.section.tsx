/*
 * Shows one moment in each of the listed date formats, and a text with links that can be tapped.
 * The moments are computed from the clock while the module loads, not at each render. A tapped
 * link shows its match in a snackbar.
 */
import { View } from 'react-native';
import DateTime, { type DateTimeType } from '../../src/components/DateTime.component';
import Linkify from '../../src/components/Linkify.component';
import { SnackbarUtil } from '../../src/components/overlays/SnackbarUtil';
import { Row } from '../../src/components/RowOrColumn.component';
import { spacing } from '../../src/theme/DesignSystem';
import { Typography } from '../../src/theme/Typography';
import type { Section } from '../section';

const HOUR = 3_600_000;
const types: DateTimeType[] = [
  'past-without-todays-time',
  'relative',
  'short',
  'short-with-time',
  'short-relative',
  'short-relative-with-time',
  'long',
  'long-with-day-of-week',
  'medium',
  'medium-with-time',
  'time',
  'activity',
  'activity-short',
];

/**
 * Positive hours lie in the past, negative ones ahead: 0.5 gives a time 1,800,000 ms ago. 9000
 * hours are 375 days, so that example falls in an earlier calendar year on any day.
 */
const dates = (hoursAgo: number) => (
  <View style={{ paddingHorizontal: spacing.s3 }}>
    {types.map((type) => (
      <Row justifyContent="space-between" key={type} padding="s0 0">
        <Typography.body2 type="subtle">{type}</Typography.body2>
        <DateTime dateTime={Date.now() - hoursAgo * HOUR} size={2} type={type} />
      </Row>
    ))}
  </View>
);

const tell = (match: string) => SnackbarUtil.showSnackbar(match);
const patterns = [
  { pattern: /(\S+@\S+\.\w+)/, onPress: tell },
  { pattern: /(https?:\/\/\S+)/, onPress: tell, format: (match: string) => match.replace('https://', '') },
  { pattern: /(\d{3}-\d{3}-\d{4})/, onPress: tell },
];

const section: Section = {
  title: 'Dates and links',
  examples: [
    {
      name: 'Links',
      element: (
        <Linkify
          patterns={patterns}
          style={{ paddingHorizontal: spacing.s3 }}
          text="Write to ada@moss.example, call 503-555-0100 or see https://moss.example/prices before Friday."
        />
      ),
    },
    { name: 'Half an hour ago', element: dates(0.5) },
    { name: 'Five hours ahead', element: dates(-5) },
    { name: 'Three days ago', element: dates(72) },
    { name: 'Last year', element: dates(9000) },
  ],
};
export default section;
