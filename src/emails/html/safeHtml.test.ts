/*
 * Checks what the e-mail filter keeps, strips and escapes, and when a document counts as blank.
 */
import { cleanHtml, isBlankDocument } from './safeHtml';

// In the office case the comment goes together with the bold text inside it, the o:p tags go while
// their text stays, and the bracket before 2 is escaped because a digit can't begin a tag.
test.each([
  ['a name in a letter', 'Hi <img src=x onerror="run()">,', 'Hi <img src>,'],
  ['a text without tags', 'a < b\nthanks', 'a &lt; b<br>thanks'],
  ['a comparison', '5 < 6 and a > b & c', '5 &lt; 6 and a &gt; b & c'],
  [
    'addresses in brackets',
    'Ann <ann@x.example>\n<https://x.example/a>',
    'Ann &lt;ann@x.example&gt;<br>&lt;https://x.example/a&gt;',
  ],
  [
    'what an office program writes',
    '<!--[if mso]><b>a</b><![endif]--><o:p>b</o:p ><br/>1<2',
    'b<br />1&lt;2',
  ],
  [
    'a letter with its own layout',
    '<p>a</p>\n<p><a href="https://a.example/?b=1">b</a></p>',
    '<p>a</p>\n<p><a href="https://a.example/?b=1">b</a></p>',
  ],
])('cleaning %s', (_name, html, expected) => {
  expect(cleanHtml(html)).toBe(expected);
});

// Tags other than img are removed before the test for emptiness, as are the nbsp entities.
test.each([
  ['<p><br></p><div>&nbsp;</div>', true],
  ['<p><img src="https://a.example/a.png"></p>', false],
  ['<p>0</p>', false],
])('%s is blank: %s', (html, expected) => {
  expect(isBlankDocument(html)).toBe(expected);
});
