import { cleanHtml, isBlankDocument } from './safeHtml';

test.each([
  ['a name in a letter', 'Hi <img src=x onerror="run()">,', 'Hi <img src>,'],
  ['a text without tags', 'a < b\nthanks', 'a &lt; b<br>thanks'],
  [
    'a letter with its own layout',
    '<p>a</p>\n<p><a href="https://a.example/?b=1">b</a></p>',
    '<p>a</p>\n<p><a href="https://a.example/?b=1">b</a></p>',
  ],
])('cleaning %s', (_name, html, expected) => {
  expect(cleanHtml(html)).toBe(expected);
});

test.each([
  ['<p><br></p><div>&nbsp;</div>', true],
  ['<p><img src="https://a.example/a.png"></p>', false],
  ['<p>0</p>', false],
])('%s is blank: %s', (html, expected) => {
  expect(isBlankDocument(html)).toBe(expected);
});
