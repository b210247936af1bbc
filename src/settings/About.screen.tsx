/*
 * Draws up to three groups of rows on a scrolling page: information, menu and account. The rows
 * carry their own text, press action and tracking data, so this code makes no decisions about
 * their content.
 */
import { Fragment } from 'react';
import Divider from '../components/Divider.component';
import ListItem from '../components/listItem/ListItem.component';
import { TrailingChevron } from '../components/listItem/ListItemParts';
import Page from '../components/Page.component';
import SectionDivider from '../components/SectionDivider.component';
import { spacing } from '../theme/DesignSystem';

export interface AboutRow {
  /**
   * Also serves as the React key, so labels must differ within a group.
   */
  label: string;
  description?: string;
  action?: () => void;
  /** The row navigates, and ends in a chevron. */
  isMenu?: boolean;
  trackId?: string;
  trackMeta?: Record<string, unknown>;
}

/**
 * The divider comes before each row but the first, so three rows get two dividers and a single row
 * none. Missing rows draw nothing.
 */
const Rows = ({ rows = [] }: { rows?: AboutRow[] }) =>
  rows.map(({ label, description, action, isMenu, trackId, trackMeta }, index) => (
    <Fragment key={label}>
      {index > 0 && <Divider />}
      <ListItem
        description={description}
        leadingMargin={spacing.s4}
        onPress={action}
        title={label}
        trackId={trackId}
        trackMeta={trackMeta}
        trailing={isMenu && <TrailingChevron />}
      />
    </Fragment>
  ));

export const AboutScreen = ({
  options,
}: {
  /**
   * An absent accountItems removes its section divider too, whereas an empty array would leave the
   * divider with nothing below it.
   */
  options: Partial<Record<'accountItems' | 'infoItems' | 'menuItems', AboutRow[]>>;
}) => (
  <Page isScrollView>
    <Rows rows={options.infoItems} />
    <SectionDivider />
    <Rows rows={options.menuItems} />
    {options.accountItems && <SectionDivider />}
    <Rows rows={options.accountItems} />
  </Page>
);
