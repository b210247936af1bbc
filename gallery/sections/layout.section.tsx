/*
 * Shows the layout parts: rows and columns, cards, elevation levels, dividers and a scrolling
 * page. Small coloured boxes and numbered lines serve as filler, so that spacing, alignment and
 * overflow can be seen without real content.
 */
import { View } from 'react-native';
import Card from '../../src/components/Card.component';
import Divider from '../../src/components/Divider.component';
import ElevationAndroid from '../../src/components/Elevation.component';
import Page from '../../src/components/Page.component';
import { Column, Row } from '../../src/components/RowOrColumn.component';
import SectionDivider from '../../src/components/SectionDivider.component';
import { colors } from '../../src/theme/DesignSystem';
import { Typography } from '../../src/theme/Typography';
import type { Section } from '../section';

/**
 * The fixed 40 by 24 size matters: an empty View has no size of its own, so without it the rows
 * would show nothing.
 */
const Box = () => <View style={{ width: 40, height: 24, backgroundColor: colors.colorBlueMuted }} />;
const lines = (count: number) =>
  Array.from({ length: count }, (_, line) => <Typography.body1 key={line}>Line {line + 1}</Typography.body1>);

/**
 * The first card takes a press and the second has no onPress, which shows both kinds together. The
 * scrolling page needs more content than its height: thirty lines in 240 leave 8 for each, less
 * than a line of body text takes, so the end is reached by scrolling.
 */
const section: Section = {
  title: 'Layout',
  examples: [
    {
      name: 'Rows and columns',
      element: (
        <Column>
          <Row justifyContent="space-between" padding="s2 s4">
            <Box />
            <Box />
          </Row>
          <Row center="all" margin="s1 0" wrap="wrap">
            <Box />
            <Column padding="0 s3">
              <Box />
              <Box />
            </Column>
          </Row>
        </Column>
      ),
    },
    {
      name: 'Cards',
      element: (
        <Column padding="0 s3">
          <Card inList onPress={() => {}} renderContent={<Typography.body1>Press me</Typography.body1>} />
          <Card paddingSmall renderContent={<Typography.body1>Only to read</Typography.body1>} />
        </Column>
      ),
    },
    {
      name: 'Elevation',
      element: (
        <Row justifyContent="space-between" padding="s3">
          {[1, 2, 3].map((z) => (
            <ElevationAndroid backgroundColor={colors.colorWhite} borderRadius={10} key={z} z={z}>
              <Column padding="s4">
                <Typography.body2>Level {z}</Typography.body2>
              </Column>
            </ElevationAndroid>
          ))}
        </Row>
      ),
    },
    {
      name: 'Dividers',
      element: (
        <View>
          <Divider style={{ marginHorizontal: 24 }} />
          <SectionDivider />
          <SectionDivider center description="Notifications" />
        </View>
      ),
    },
    {
      name: 'Page that scrolls under its shade',
      height: 240,
      element: (
        <Page isScrollView padded testID="page">
          {lines(30)}
        </Page>
      ),
    },
  ],
};

export default section;
