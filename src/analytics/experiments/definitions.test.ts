/*
 * Pins down which experiment definitions are accepted, how two sources merge and which variant
 * finally applies. Most cases alter one field or a few of a shared valid definition, so the
 * expected result shows what that change does.
 */
import {
  chosenVariant,
  mergeExperimentArrays,
  validDefinitions,
  type ExperimentDefinition,
} from './definitions';

const color: ExperimentDefinition = { name: 'Color', variants: ['red', 'blue'], enabled: true, version: 1 };

test.each([
  ['a version that is no whole number', { ...color, version: 1.5 }],
  ['a text for the switch', { ...color, enabled: 'true' }],
  ['a number among the variants', { ...color, variants: ['red', 2] }],
  ['no variants', { ...color, variants: undefined }],
  ['no record at all', null],
])('drops a definition with %s', (_name, definition) => {
  expect(validDefinitions([definition, color])).toEqual([color]);
});

describe('a later source', () => {
  const merged = (later: Partial<ExperimentDefinition>) =>
    mergeExperimentArrays([color], [{ ...color, variants: ['green'], ...later }])[0];

  test('fills in the variant of this device', () => {
    // Both versions are 1, yet the field is taken because the earlier source lacks it; the later
    // variants, "green", are ignored.
    expect(merged({ experimentVariant: 1 })).toEqual({ ...color, experimentVariant: 1 });
  });

  test('overrides only with a higher version, and never the variants', () => {
    // An equal version is not enough to switch the experiment off.
    expect(merged({ enabled: false }).enabled).toBe(true);
    expect(merged({ enabled: false, version: 2 })).toEqual({ ...color, enabled: false, version: 2 });
  });

  test('adds what the earlier lacks, in its order', () => {
    const [size, shape] = ['Size', 'Shape'].map((name) => ({ ...color, name }));
    // The later list's own Color is merged into the first entry, not added a second time.
    expect(mergeExperimentArrays([color], [size, color, shape]).map(({ name }) => name)).toEqual([
      'Color',
      'Size',
      'Shape',
    ]);
  });
});

// Without a defaultVariant, place 0 applies, so the experiment that is off gives "red". Number 7
// finds no variant and falls back to the default 1, "blue".
test.each([
  ['the device has one', { experimentVariant: 1 }, 'blue'],
  ['it is out of range', { experimentVariant: 7, defaultVariant: 1 }, 'blue'],
  ['the experiment is off', { enabled: false, experimentVariant: 1 }, 'red'],
  ['there is none at all', { variants: [], experimentVariant: NaN }, undefined],
])('the variant when %s', (_name, fields, variant) => {
  expect(chosenVariant({ ...color, ...fields })).toBe(variant);
});
