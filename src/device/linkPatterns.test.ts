import { getPatternMatches, linkPatterns } from './linkPatterns';

test.each([
  ['phone', 'Call 503-555-0123 or +1 (503) 555 0124.', ['503-555-0123', '+1 (503) 555 0124']],
  ['phone', 'Order 12345', []],
  ['email', 'Write to Ann.Lee+cake@mail.example.com!', ['Ann.Lee+cake@mail.example.com']],
  [
    'url',
    'See https://my-shop.com/menu?day=sat#cakes, or...WWW.example.org',
    ['https://my-shop.com/menu?day=sat#cakes', 'WWW.example.org'],
  ],
  ['url', 'Done.Thanks', []],
  ['deepLink', 'Tap @@orva://tasks/new@here@@ now', ['@@orva://tasks/new@here@@']],
] as const)('%s in "%s"', (kind, text, expected) => {
  expect(getPatternMatches(linkPatterns[kind], text)).toEqual(expected);
});

test.each([' ', '1', 'a', 'a.', 'a-', '-', '"', '@', ' @', '1 ', '(.'])(
  'a long run of "%s" is searched quickly',
  (unit) => {
    const text = `@@@@ a@b a.com?${unit.repeat(10_000)}`;
    const before = process.cpuUsage();
    for (const pattern of Object.values(linkPatterns)) getPatternMatches(pattern, text);
    expect(process.cpuUsage(before).user / 1000).toBeLessThan(250);
  },
);
