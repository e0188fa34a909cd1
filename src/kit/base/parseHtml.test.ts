/*
 * Feeds HTML fragments to the parser, once for the blocks they are read into and once for the
 * plain words of a preview.
 */
import { parseHtml, textOfHtml } from './parseHtml';

// Entities are decoded before a link is judged, so the disguised script address leaves its word
// without an `href`. White space that starts a line is dropped: the blank after the `br` goes, and
// the line feed between two paragraphs makes no block.
test.each([
  ['plain & simple', [{ runs: [{ text: 'plain & simple' }] }]],
  [
    '<p>Dear <b>Mei &amp; Ben</b>,</p>\n<p>see <a href="https://a.example/?a=1&amp;b=2">this</a></p>',
    [
      {
        isParagraph: true,
        runs: [{ text: 'Dear ' }, { text: 'Mei & Ben', bold: true }, { text: ',' }],
      },
      { isParagraph: true, runs: [{ text: 'see ' }, { text: 'this', href: 'https://a.example/?a=1&b=2' }] },
    ],
  ],
  [
    '<ol><li>one<li>two</ol><ul><li>dot</ul>',
    [
      { bullet: '1.', runs: [{ text: 'one' }] },
      { bullet: '2.', runs: [{ text: 'two' }] },
      { bullet: '•', runs: [{ text: 'dot' }] },
    ],
  ],
  ['a<br/> b', [{ runs: [{ text: 'a' }, { text: '\n' }, { text: 'b' }] }]],
  ['1 < 2 &lt;b&gt; &#20320;', [{ runs: [{ text: '1 ' }, { text: '<' }, { text: ' 2 <b> 你' }] }]],
  ['<img src="https://a.example/1.png"><img src=x onerror=run()>', [{ image: 'https://a.example/1.png' }]],
  ['<a href=" java&#115;cript:run()">go</a><script>run()</script>', [{ runs: [{ text: 'go' }] }]],
  [
    '<table><tr><th>Mon</th><td>Rice</td></tr></table>',
    [{ runs: [{ text: 'Mon' }, { text: '   ' }, { text: 'Rice' }] }],
  ],
  ['<style>p{}</style><script>never closed', []],
])('%s', (html, blocks) => {
  expect(parseHtml(html)).toEqual(blocks);
});

test('previews a body as one run of text', () => {
  // The blank before the picture survives the parser, as the picture is the last run of its line;
  // the final trim takes it off.
  const body =
    '<p>Dear&nbsp;parents </p>\n<p>&ldquo;Tom&#39;s&rdquo; &amp; Ann<br>&lt;3 <img src="https://a.example/a.png"></p>';
  expect(textOfHtml(body)).toBe("Dear parents “Tom's” & Ann <3");
  expect(textOfHtml('')).toBe('');
});
