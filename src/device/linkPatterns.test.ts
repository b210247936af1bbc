/*
 * Runs the link patterns over sample texts by way of getPatternMatches and compares the whole list
 * of finds. A second test gives the same patterns long runs of one repeated unit and limits the
 * processor time they may take, so a change to a pattern has to satisfy both.
 */
import { getPatternMatches, linkPatterns } from './linkPatterns';

// A row holds the pattern's key, the text and the matches in their order. An empty list guards
// against false finds, such as a number cut out of 2026-12345678 or the host of an e-mail address
// taken for a web address. The flatMap sets each address before a full stop, in parentheses and in
// quotation marks, none of which may end up in the match.
test.each([
  ['phone', 'Call 503-555-0123 or +1 (503) 555 0124.', ['503-555-0123', '+1 (503) 555 0124']],
  ['phone', 'Order 12345', []],
  ['phone', '030 90182012 / 0151-12345678 10 Uhr', ['030 90182012', '0151-12345678']],
  ['phone', 'Nr +49 1511 2345678, +49 151 12345678', ['+49 1511 2345678', '+49 151 12345678']],
  ['phone', 'Rechnung 2026-12345678, +33 6 12 34 56 78, 5035550123456', []],
  ['phone', '030 90182-123, 030 90182 - 0, 0170 12345 67, (040) 123 4567 89, 503-555-0123-45', []],
  ['phone', '0171 1234567\n3 Torten, +44 7700 900123. 10 cakes', ['0171 1234567', '+44 7700 900123']],
  ['phone', '503-555-0123 1200 Main St, 503-555-0124/0125 at 5', ['503-555-0123', '503-555-0124']],
  ['email', 'Write to Ann.Lee+cake@mail.example.com!', ['Ann.Lee+cake@mail.example.com']],
  [
    'url',
    'See https://my-shop.com/menu?day=sat#cakes, or...WWW.example.org',
    ['https://my-shop.com/menu?day=sat#cakes', 'WWW.example.org'],
  ],
  ['url', 'Done.Thanks', []],
  ['url', '菜单在这里：https://shop.example.com/menu，明天见！', ['https://shop.example.com/menu']],
  ['url', 'ann@mail.example.com, john.me@example.com, r.world+news@example.com', []],
  ...[
    'example.com/order/?id=7&name=rye+bread#/candles',
    'https://maps.example.com/place/Mill+St/@45.52,-122.67,15z/data=!3m1',
    'http://example.com:8080/unsubscribe?to=ann@example.com',
    'https://example.com/wiki/Bread_(food)',
    'https://example.com/brötchen/',
    'example.com/',
  ].flatMap((address) => [
    ['url', `See ${address}.`, [address]] as const,
    ['url', `Our page (${address}), or “${address}”!\nBye`, [address, address]] as const,
  ]),
  ['deepLink', 'Tap @@orva://tasks/new@here@@ now', ['@@orva://tasks/new@here@@']],
] as const)('%s in "%s"', (kind, text, expected) => {
  expect(getPatternMatches(linkPatterns[kind], text)).toEqual(expected);
});

test.each([' ', '1', 'a', 'a.', 'a-', '-', '"', '@', ' @', '1 ', '(.'])(
  'a long run of "%s" is searched quickly',
  (unit) => {
    // The beginning gives the patterns an "@@", an address and a host with "?" to start from, so
    // that the run after it is reached from inside a match too.
    const text = `@@@@ a@b a.com?${unit.repeat(10_000)}`;
    const before = process.cpuUsage();
    for (const pattern of Object.values(linkPatterns)) getPatternMatches(pattern, text);
    // cpuUsage counts microseconds, so the limit is 250 milliseconds for the patterns together.
    // Time spent waiting for other processes does not count.
    expect(process.cpuUsage(before).user / 1000).toBeLessThan(250);
  },
);
