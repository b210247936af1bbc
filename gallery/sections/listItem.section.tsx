/*
 * Shows list rows in their many forms, plus an action list. Rows that need no state are plain
 * props in a table, which the section turns into examples; the expanding, switching and swiping
 * rows are small components, because each must remember something between renders. Shared long
 * texts show how the rows deal with content that does not fit.
 */
import { useState, type ComponentProps } from 'react';
import { View } from 'react-native';
import ActionList from '../../src/components/ActionList.component';
import ListItem from '../../src/components/listItem/ListItem.component';
import {
  Divider,
  ExpandedContainer,
  LeadingAvatar,
  LeadingDescriptionIcon,
  LeadingIcon,
  Toggle,
  TrailingActivityIndicator,
  TrailingChevron,
  TrailingDate,
} from '../../src/components/listItem/ListItemParts';
import ListItemSwipeableButton from '../../src/components/listItem/ListItemSwipeableButton.component';
import { colors } from '../../src/theme/DesignSystem';
import { Typography } from '../../src/theme/Typography';
import type { Section } from '../section';

const ignore = () => {};
const ada = { id: '1', givenName: 'Ada', familyName: 'Moss' };
const LONG = 'Emmeline Featherstonehaugh-Cholmondeley of the northern branch';
const MESSAGE = 'Could you send the quote again? The last one never arrived, and the roof is still open.';

/**
 * The row does not hold its own open state: a press flips expanded here, and the new value goes
 * back in as a prop. The details are passed as a function, so their elements are created when the
 * row calls it.
 */
function Expandable() {
  const [expanded, setExpanded] = useState(false);
  return (
    <ListItem
      description="Press to open"
      expanded={expanded}
      leading={<LeadingIcon name="tasks" />}
      onPress={() => setExpanded(!expanded)}
      renderExpanded={() => (
        <ExpandedContainer>
          <Typography.body2>{MESSAGE}</Typography.body2>
        </ExpandedContainer>
      )}
      title="Task with details"
      trailing={<TrailingChevron />}
    />
  );
}

/**
 * The switch and the row keep separate states, so the counter in the description shows whether
 * using the switch also counts as a press on the row.
 */
function Settings() {
  const [enabled, setEnabled] = useState(true);
  const [presses, setPresses] = useState(0);
  return (
    <ListItem
      description={`Row pressed ${presses} times`}
      onPress={() => setPresses(presses + 1)}
      title="Sounds"
      trailing={<Toggle accessibilityLabel="Sounds" enabled={enabled} onChange={setEnabled} />}
    />
  );
}

/**
 * The Delete button does not remove the row itself but sets isDeleted, which reaches the row as
 * deleteMe. Nothing sets it back, so the row returns in its first state after a new mount. The
 * buttons are elements in an array and therefore need their keys.
 */
function Deletable() {
  const [isDeleted, setDeleted] = useState(false);
  return (
    <ListItem
      deleteMe={isDeleted}
      description="Swipe to the left"
      onPress={ignore}
      rightButtons={[
        <ListItemSwipeableButton color={colors.colorBlue} iconName="phone_filled" key="call" label="Call" />,
        <ListItemSwipeableButton
          color={colors.colorRed}
          iconName="trash"
          key="delete"
          label="Delete"
          onPress={() => setDeleted(true)}
        />,
      ]}
      testID="swipe-row"
      title="Row with actions"
    />
  );
}

/**
 * Each property name becomes the title of an example and the order here is the order shown, so a
 * new name must differ from the others and should not be a whole number, which JavaScript would
 * move to the front. The date strings carry no zone offset, and JavaScript reads such date-times
 * as local time.
 */
const rows: Record<string, ComponentProps<typeof ListItem>> = {
  Plain: { title: 'Ada Moss', onPress: ignore },
  'A conversation, unread': {
    title: 'Ada Moss',
    description: MESSAGE,
    strong: true,
    hasBadge: true,
    leading: <LeadingAvatar contact={ada} />,
    trailing: <TrailingDate date="2024-03-05T09:05:00" />,
    onPress: ignore,
  },
  'Long texts': {
    title: LONG,
    description: MESSAGE,
    trailingTitle: 'Yesterday',
    leading: <LeadingAvatar contact={ada} />,
    trailing: <TrailingChevron />,
    onPress: ignore,
  },
  'Small icon, two lines, added date': {
    title: 'Outgoing call',
    description: MESSAGE,
    numberOfLines: 2,
    leadingDescription: <LeadingDescriptionIcon name="phone_outgoing" />,
    trailingDescription: <Typography.caption>2:31</Typography.caption>,
    contact: { dateCreated: '2024-03-05T09:05:00' },
    leading: <LeadingIcon name="calls" />,
    onPress: ignore,
  },
  'Tags, a footer': {
    title: 'Bo Lind',
    subItems: ['Roof', 'Garden', 'North', 'Summer'],
    subItemIcon: 'tag',
    leading: <LeadingIcon name="user" />,
    footer: <Typography.caption type="link">Add to a campaign</Typography.caption>,
    onPress: ignore,
  },
  Disabled: {
    title: 'Not now',
    description: 'Its account is locked',
    disabled: true,
    leading: <LeadingIcon name="lock" />,
    trailing: <TrailingActivityIndicator />,
    onPress: ignore,
  },
};

/**
 * The divider follows the row above it: 'Plain' has no leading element, so hasLeadingPadding is
 * false there, while the other rows in the table have one and get true. The last action has no
 * iconName and the first has no label, which covers items with parts left out.
 */
const section: Section = {
  title: 'List rows',
  examples: [
    ...Object.entries(rows).map(([name, props]) => ({
      name,
      element: (
        <View>
          <ListItem {...props} />
          <Divider hasLeadingPadding={Boolean(props.leading)} />
        </View>
      ),
    })),
    { name: 'Expanding', element: <Expandable /> },
    { name: 'With a switch', element: <Settings /> },
    { name: 'Swiping', element: <Deletable /> },
    {
      name: 'Action list',
      element: (
        <ActionList
          items={[
            { value: 'Add manually', iconName: 'add_contact' },
            { value: '+1 (555) 010-4477', label: 'Mobile', iconName: 'cell' },
            { value: LONG, label: 'Company' },
          ]}
        />
      ),
    },
  ],
};

export default section;
