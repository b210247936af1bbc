/*
 * Renders named inputs inside the field order and checks the return key of each one that can be
 * edited. The titles change between renders, so fields mount and unmount while others stay.
 */
import { render, screen } from '@testing-library/react-native';
import { FieldOrder } from './FieldOrder.component';
import Input from './Input.component';

const form = (...titles: string[]) => (
  <FieldOrder>
    {titles.map((title) => (
      <Input editable={title !== 'Locked'} key={title} testID={title} title={title} />
    ))}
  </FieldOrder>
);

/**
 * Locked fields are left out here, which is why Email is expected to have "done" although Locked
 * is drawn after it.
 */
const getKeys = () =>
  screen
    .getAllByTestId(/./)
    .filter(({ props }) => props.editable)
    .map(({ props }) => [props.testID as string, props.returnKeyType as string]);

test('only the last field that can be filled has Done, also after fields came and went', async () => {
  await render(form('Name', 'Email', 'Locked'));
  expect(getKeys()).toEqual([
    ['Name', 'next'],
    ['Email', 'done'],
  ]);
  // Phone is inserted between two fields that stay mounted through their keys, so the order has to
  // follow the place on the screen and not the time of mounting.
  await screen.rerender(form('Name', 'Phone', 'Email'));
  expect(getKeys()).toEqual([
    ['Name', 'next'],
    ['Phone', 'next'],
    ['Email', 'done'],
  ]);
  await screen.rerender(form('Name', 'Phone'));
  expect(getKeys()).toEqual([
    ['Name', 'next'],
    ['Phone', 'done'],
  ]);
});
