/*
 * Builds the gallery section for single selects, multiple selects and chip groups. Factories wrap
 * the selects in Controlled, which keeps the choice and passes it back, so choosing works in the
 * examples. The read-only select and the chip groups take fixed values and need no such wrapper.
 * Option lists are made once at module level and shared between examples.
 */
import type { ComponentProps } from 'react';
import { View } from 'react-native';
import ChipGroup from '../../src/components/inputs/ChipGroup.component';
import MultiSelect from '../../src/components/inputs/MultiSelect.component';
import Select from '../../src/components/inputs/Select.component';
import type { SelectOption } from '../../src/components/inputs/SelectOption';
import { spacing } from '../../src/theme/DesignSystem';
import { Controlled } from '../Controlled';
import type { Example, Section } from '../section';

const inset = { paddingHorizontal: spacing.s3 };
/**
 * Uses the label as value and key too, so labels within a list must be unique.
 */
const toOptions = (labels: string[]): SelectOption[] =>
  labels.map((label) => ({ label, value: label, key: label }));

const types = toOptions(['Lead', 'Customer', 'Supplier']);
/**
 * Combines 12 trees with 5 endings into 60 names, from Ashfield, Ashford and Ashham to Willowwood,
 * which gives the searchable select a long list.
 */
const towns = toOptions(
  [
    'Ash',
    'Birch',
    'Cedar',
    'Elm',
    'Fir',
    'Hazel',
    'Larch',
    'Maple',
    'Oak',
    'Pine',
    'Rowan',
    'Willow',
  ].flatMap((tree) => ['field', 'ford', 'ham', 'ton', 'wood'].map((end) => tree + end)),
);

/**
 * The start may be undefined, which means that nothing is chosen. The handler and the selection
 * come after the spread so that the held choice replaces the initial one.
 */
const select = (name: string, props: ComponentProps<typeof Select>): Example => ({
  name,
  element: (
    <View style={inset}>
      <Controlled start={props.selected}>
        {(selected, change) => <Select {...props} onSelect={change} selected={selected} />}
      </Controlled>
    </View>
  ),
});

/**
 * Holds awkward entries on purpose: one ends in a carriage return and the last is too long for a
 * row. That last one is selected as MATERIALS[4], so the order matters.
 */
const MATERIALS = [
  'Slate',
  'Clay tile\r',
  'Copper',
  'Cedar shingle',
  'A roofing material with a name too long for a row',
];

/**
 * Choices are plain strings taken from the materials, not option objects as in the single select.
 */
const multiSelect = (name: string, start: string[]): Example => ({
  name,
  element: (
    <View style={inset}>
      <Controlled start={start}>
        {(chosen, change) => (
          <MultiSelect
            isEditable
            label="Materials"
            options={MATERIALS}
            selectedOptions={chosen}
            setSelectedItems={change}
            topBarTitle="Select all that apply"
          />
        )}
      </Controlled>
    </View>
  ),
});

/**
 * The long owner is selected without being among the options, and its value is a number. The chip
 * group gets 8 towns with room for 6, leaving 2 over; the tags are 4 with room for 3, leaving 1.
 * The label is asserted because its type allows undefined, though toOptions sets it for each town.
 */
const section: Section = {
  title: 'Selects and chips',
  examples: [
    select('Empty', { label: 'Contact type', options: types }),
    select('Chosen', { label: 'Type', options: types, selected: types[1] }),
    select('With an icon', { label: 'Reminder', iconName: 'clock', options: types }),
    select('Searchable', { label: 'Town', options: towns, searchable: true, enableCreate: true }),
    select('Long text', {
      label: 'Owner',
      options: types,
      selected: { label: 'Somebody whose name does not fit into the width of a phone', value: 1 },
    }),
    select('Disabled', { label: 'Country', isDisabled: true, selected: types[0] }),
    select('Inline, destructive', {
      block: true,
      destructive: true,
      options: [...types, { label: 'Delete', value: 'delete', destructive: true }],
      selected: types[2],
    }),
    multiSelect('Several, none chosen', []),
    multiSelect('Several, three chosen', ['Slate', 'Copper', MATERIALS[4]]),
    {
      name: 'Several, read only',
      element: (
        <View style={[inset, { paddingTop: spacing.s3 }]}>
          <MultiSelect label="Materials" options={MATERIALS} selectedOptions={['Slate', 'Copper']} />
        </View>
      ),
    },
    {
      name: 'Chips with a remainder',
      element: (
        <View style={inset}>
          <ChipGroup
            chipLabels={towns.slice(0, 8).map(({ label }) => label!)}
            icon="tag_reverse"
            maxNumberOfItems={6}
          />
        </View>
      ),
    },
    {
      name: 'Tags with a remainder',
      element: (
        <View style={inset}>
          <ChipGroup chipLabels={['VIP', 'Roof', 'North', 'Spring']} isTag maxNumberOfItems={3} />
        </View>
      ),
    },
  ],
};

export default section;
