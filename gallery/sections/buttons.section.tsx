/*
 * Builds the gallery section that shows buttons in their various looks, in groups and as header
 * segments. One helper turns lists of partial props into rows of buttons captioned with those
 * props, and another draws groups cut from a shared list of actions. The elements are created
 * once, while the module loads, so the helpers and lists must stand above the section object that
 * uses them.
 */
import type { ComponentProps } from 'react';
import { View } from 'react-native';
import Button from '../../src/components/Button.component';
import ButtonGroup from '../../src/components/ButtonGroup.component';
import SegmentButtons from '../../src/components/SegmentButtons.component';
import type { Section } from '../section';

type Looks = Partial<ComponentProps<typeof Button>>;

const ignore = () => {};
const schemes: Looks[] = [
  {},
  { secondary: true },
  { outline: true },
  { outline: true, bold: true },
  { darkGray: true },
  { grayscale: true },
  { grayscale: true, outline: true },
  { colorDestructive: true },
  { destructive: true, outline: true },
  { round: true },
];
const sizes: Looks[] = [
  { small: true },
  { small: true, bold: true },
  { medium: true },
  { large: true },
  { wide: true },
];
/**
 * Joins the prop names and ignores their values: { outline: true, bold: true } gives 'outline,
 * bold', and an object without keys gives 'plain'. list also uses the result as React key, so two
 * entries of one array must not name the same props in the same order.
 */
const nameOf = (looks: Looks) => Object.keys(looks).join(', ') || 'plain';

/**
 * looks is spread last and wins over common, which in turn wins over the onPress and text given
 * before it. The caption is made from looks alone, so the disabled buttons read the same as the
 * enabled ones.
 */
const list = (all: Looks[], common: Looks = {}) => (
  <View style={{ flexDirection: 'row', flexWrap: 'wrap', columnGap: 12, paddingHorizontal: 16 }}>
    {all.map((looks) => (
      <Button key={nameOf(looks)} onPress={ignore} text={nameOf(looks)} {...common} {...looks} />
    ))}
  </View>
);

const actions = ['Call back', 'Add a note', 'Create a task'].map((label) => ({
  label,
  action: ignore,
  buttonIconName: 'phone',
  listIconName: 'note',
  iconSize: 16,
})) satisfies ComponentProps<typeof ButtonGroup>['items'];

const inset = { paddingHorizontal: 16 };

/**
 * slice copies the first count actions: group(1) holds just 'Call back', and a count above three
 * would still give three.
 */
const group = (count: number) => (
  <View style={inset}>
    <ButtonGroup items={actions.slice(0, count)} />
  </View>
);

const section: Section = {
  title: 'Buttons',
  examples: [
    { name: 'Colours', element: list(schemes) },
    { name: 'Disabled', element: list(schemes, { disabled: true }) },
    { name: 'Sizes', element: list(sizes) },
    {
      name: 'Full width, with icons, loading',
      element: (
        <View style={inset}>
          <Button onPress={ignore} text="Save contact" verticalMargin={4} />
          <Button iconLeft iconName="phone" onPress={ignore} text="Call" verticalMargin={4} />
          <Button iconName="add" onPress={ignore} outline text="Add a phone number" verticalMargin={4} />
          <Button loading text="Saving" verticalMargin={4} />
          <Button loading loadingRight secondary text="Saving" verticalMargin={4} />
          <Button
            onPress={ignore}
            text="A label that is much too long for one line of a phone's screen wraps"
            verticalMargin={4}
          />
        </View>
      ),
    },
    { name: 'Group of one', element: group(1) },
    { name: 'Group of three', element: group(3) },
    {
      name: 'Segments of a header',
      element: (
        <View style={{ flexDirection: 'row', alignItems: 'center' }}>
          <SegmentButtons
            buttons={[
              { iconName: 'search', onPress: ignore, accessibilityLabel: 'Search' },
              { iconName: 'more_vertical', onPress: ignore },
              { text: 'Edit', onPress: ignore },
            ]}
          />
        </View>
      ),
    },
  ],
};

export default section;
