/*
 * Parses short pieces of markup and compares the blocks with a compact text form, then checks
 * separately which links survive. In that form each list around a paragraph adds two spaces, `|`
 * stands between spans of different look, and brackets hold a picture.
 */
import { type Paragraph, parseMarkup } from './markup';

/** The paragraphs as plain text, with their list markers. */
const read = (html: string) =>
  parseMarkup(html).map((block) =>
    'picture' in block
      ? `[${block.picture}]`
      : `${'  '.repeat(block.depth)}${block.marker ?? ''}${block.spans.map(({ text }) => text).join('|')}`,
  );

// A marker goes to the first paragraph of its item, so "more" has none. `start="3"` numbers the
// items 3 and 4. Cells are inline and end with a blank, so a row reads as one paragraph.
test.each([
  ['words alone', 'Tea & &lt;cake&gt;\n at&nbsp;five', ['Tea & <cake> at\u00a0five']],
  ['blanks between tags', '<p> One </p>\n <div><p>two<br> three</p></div>', ['One', 'two\nthree']],
  ['emphasis in the middle of a word', 'a<b>b</b>c <i>d</i>', ['a|b|c |d']],
  [
    'lists in lists',
    '<ul><li>a<ol start="3"><li><p>b</p><p>more</p><li>c</ol><li>d</ul>e',
    ['  •a', '    3.b', '    more', '    4.c', '  •d', 'e'],
  ],
  ['a table', '<table><tr><td>Data<td>5 GB<tr><td>SMS<td>20</table>', ['Data 5 GB', 'SMS 20']],
  ['a picture by its key', 'a<img src="news-1.webp">b', ['a', '[news-1.webp]', 'b']],
  [
    'nothing that runs',
    '<style>p{}</style><script>alert(1)</script><p onclick="x()">a</p><iframe src="x">b</iframe><img src="javascript:x()">',
    ['a'],
  ],
  ['what is cut off or wrong', '<p><b>a</p></div><li>b<a href=', ['a', '•b']],
  ['nothing', ' <p> </p><br>', []],
])('markup reads as %s', (_, html, expected) => expect(read(html)).toEqual(expected));

// The parser decodes `&amp;` before the address is examined. A refused address costs the link but
// keeps the words.
test.each([
  ['https://example.com/a?b=1&amp;c=2', 'https://example.com/a?b=1&c=2'],
  ['tel:+60123', 'tel:+60123'],
  ['kestreltarvo://topup', 'kestreltarvo://topup'],
  ['javascript:alert(1)', undefined],
  ['#top', undefined],
])('a link to %s leads to %s', (href, link) => {
  const [paragraph] = parseMarkup(`<a href="${href}"><b>Go</b></a>`);
  // `toEqual` treats an undefined `link` like a missing one.
  expect((paragraph as Paragraph).spans).toEqual([{ text: 'Go', bold: true, italic: false, link }]);
});
