/*
 * Checks how the two builders fade their rows and when they return no layout at all. The rows are
 * compared by opacity alone.
 */
import { buildContactPlaceholder, buildListItemPlaceholder } from './PlaceholderLayouts';

/**
 * Passes a missing layout through as undefined, so one table can hold both kinds of case.
 */
const opacities = (layout: ReturnType<typeof buildContactPlaceholder>) =>
  layout?.sections.map(({ opacity }) => opacity);
const widths = { lineWidth: '80%', headerWidth: '35%' } as const;

test.each([
  [
    'long lists stay at the faintest row',
    buildListItemPlaceholder({ count: 7, ...widths }),
    [0.6, 0.5, 0.4, 0.3, 0.2, 0.2, 0.2],
  ],
  ['no rows, no layout', buildListItemPlaceholder({ count: 0, ...widths }), undefined],
  [
    'a bar without a width gives no layout',
    buildListItemPlaceholder({ count: 2, headerWidth: '35%' }),
    undefined,
  ],
  ['contacts', buildContactPlaceholder(6), [0.5, 0.4, 0.3, 0.2, 0.1, 0.1]],
  ['no contacts', buildContactPlaceholder(0), undefined],
])('%s', (_name, layout, rows) => {
  expect(opacities(layout)).toEqual(rows);
});
