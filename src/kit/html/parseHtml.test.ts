/*
 * Pins down what the HTML reader makes of fragments, from plain text to broken markup, and how its
 * tables are laid out. Most cases feed a string through parseHtml or textOfHtml and compare blocks
 * or words; the last one skips parsing and hands cells straight to placeCells and columnWidths.
 * The small builders below keep the expected blocks short.
 */
import { parseHtml, textOfHtml } from './parseHtml';
import { columnWidths, placeCells } from './tableColumns';

/**
 * The look is spread into the run, so it can also carry an href or a picture.
 */
const text = (words: string, look: object = {}) => ({ text: words, ...look });
/**
 * No words means no blocks at all, because the reader strips blank lines from both ends of a cell.
 */
const cell = (words: string, more: object = {}) => ({
  blocks: words ? [{ runs: [text(words)] }] : [],
  columns: 1,
  rows: 1,
  ...more,
});

// Each pair is a fragment and its blocks. Some results are easy to misread: only the first line of
// an entry carries the bullet, so "more" has none; twenty nested lists stop at level 8; black ends
// the red around it and leaves no colour; a table whose words stand in one column dissolves into
// plain lines.
test.each([
  ['plain & simple', [{ runs: [text('plain & simple')] }]],
  ['Bring:\n- a hat\n\nThank you', [{ runs: [text('Bring:\n- a hat\n\nThank you')] }]],
  [
    '<p>Dear <b>Mei &amp; Ben</b>,</p>\n<p>see <a href="https://a.example/?a=1&amp;b=2">this</a></p>',
    [
      { isParagraph: true, runs: [text('Dear '), text('Mei & Ben', { bold: true }), text(',')] },
      { isParagraph: true, runs: [text('see '), text('this', { href: 'https://a.example/?a=1&b=2' })] },
    ],
  ],
  [
    '<ol start="3"><li><p>one</p><p>more</p></li><li>two<ul><li>dot</ul></li></ol><ol type="i"><li>x<li>y</ol>',
    [
      { isParagraph: true, level: 1, bullet: '3.', runs: [text('one')] },
      { isParagraph: true, level: 1, runs: [text('more')] },
      { level: 1, bullet: '4.', runs: [text('two')] },
      { level: 2, bullet: '•', runs: [text('dot')] },
      { level: 1, bullet: 'i.', runs: [text('x')] },
      { level: 1, bullet: 'ii.', runs: [text('y')] },
    ],
  ],
  [
    '<ol><li>one<li class="ql-indent-1">a<li class="ql-indent-1">b<li>two<li data-list="bullet">dot</ol>',
    [
      { level: 1, bullet: '1.', runs: [text('one')] },
      { level: 2, bullet: 'a.', runs: [text('a')] },
      { level: 2, bullet: 'b.', runs: [text('b')] },
      { level: 1, bullet: '2.', runs: [text('two')] },
      { level: 1, bullet: '•', runs: [text('dot')] },
    ],
  ],
  [
    '<ol type=i start=99999999><li>x<li value=0>y</ol>',
    [
      { level: 1, bullet: '99999999.', runs: [text('x')] },
      { level: 1, bullet: '0.', runs: [text('y')] },
    ],
  ],
  [`${'<ul>'.repeat(20)}<li>x`, [{ level: 8, bullet: '•', runs: [text('x')] }]],
  ['If a<b\nwe swap', [{ runs: [text('If a<b\nwe swap')] }]],
  [
    'a<b and c>d, says <name> <mei@a.example>',
    [{ runs: [text('a<b and c>d, says <name> <mei@a.example>')] }],
  ],
  ['a<br clear>b', [{ runs: [text('a'), text('\n'), text('b')] }]],
  ['a<BR>b', [{ runs: [text('a'), text('\n'), text('b')] }]],
  ['a<br/> b<br>', [{ runs: [text('a'), text('\n'), text('b')] }]],
  [
    '<div>one</div><div><br></div><div>two</div><div>&nbsp;</div>',
    [{ runs: [text('one')] }, { runs: [] }, { runs: [text('two')] }],
  ],
  [
    '1 < 2 &lt;b&gt; &#20320; 30&deg;C at the Caf&eacute;',
    [{ runs: [text('1 < 2 <b> 你 30°C at the Café')] }],
  ],
  [
    '<b style="font-weight:normal"><span style="font-weight: 700; color: #c00">No</span> <del>fish</del></b>',
    [{ runs: [text('No', { bold: true, colour: '#c00' }), text(' '), text('fish', { struck: true })] }],
  ],
  ['<span style="color:#fff">white</span>', [{ runs: [text('white')] }]],
  [
    '<font color="red">r<span style="color:black;background:yellow">b</span></font><p style="background:#ff0">p</p>',
    [
      { runs: [text('r', { colour: 'red' }), text('b', { ground: 'yellow' })] },
      { isParagraph: true, runs: [text('p')] },
    ],
  ],
  ['&nbsp;&nbsp;a&nbsp;b&nbsp;c', [{ runs: [text('\u00a0\u00a0a b c')] }]],
  [
    'Hi <img src="https://a.example/1.png" width="18" alt="smile"><img src=x onerror=run()>',
    [
      {
        runs: [
          text('Hi '),
          text('', { picture: { address: 'https://a.example/1.png', width: 18, alt: 'smile' } }),
        ],
      },
    ],
  ],
  [
    '<a href=" java&#115;cript:run()">go</a> <a href="www.a.example/x">a</a> <a href="menu.pdf">b</a><script>run()</script>',
    [{ runs: [text('go'), text(' '), text('a', { href: 'https://www.a.example/x' }), text(' '), text('b')] }],
  ],
  ['<p style="display:none">hidden</p><style>p{}</style><script>never closed', []],
  [
    '<table><thead><tr><th colspan="2">Mon</th></tr></thead><tr><td>Rice</td><td></td></tr></table>',
    [
      {
        table: [
          [
            {
              blocks: [{ runs: [text('Mon', { bold: true })] }],
              isHead: true,
              columns: 2,
              rows: 1,
            },
          ],
          [cell('Rice'), cell('')],
        ],
      },
    ],
  ],
  ['<table><colgroup><col><tbody><tr><td>Mon<td>Rice</table>', [{ table: [[cell('Mon'), cell('Rice')]] }]],
  [
    '<table><td>Mon<td>Rice</td><form><tr><font><td>Tue<td>Fish</table>',
    [
      {
        table: [
          [cell('Mon'), cell('Rice')],
          [cell('Tue'), cell('Fish')],
        ],
      },
    ],
  ],
  ['<table><tr><td>A letter</td></tr></table>', [{ runs: [text('A letter')] }]],
  [
    '<div style="display: none !important">preview</div><xml><w:Zoom>0</w:Zoom></xml>' +
      '<table><tr><td>&nbsp;</td><td>A mail <img src="//a.example/72.png" alt="😊"></td><td></td></tr></table>',
    [{ runs: [text('A mail '), text('😊')] }],
  ],
  [
    '<img src="//a.example/1.png" width="1600" height="900" style="width: 300px; height: auto">',
    [{ runs: [text('', { picture: { address: 'https://a.example/1.png', width: 300 } })] }],
  ],
])('%s', (html, blocks) => {
  // toEqual passes over keys that are undefined, such as the height that "auto" gives; a strict
  // comparison would fail on them.
  expect(parseHtml(html)).toEqual(blocks);
});

test('previews a body as one run of text', () => {
  // Holds a hard blank, a blank before an end tag, a line break and a picture without alt: the
  // blanks and the break shrink to single spaces, and the picture adds no words.
  const body =
    '<p>Dear&nbsp;parents </p>\n<p>&ldquo;Tom&#39;s&rdquo; &amp; Ann<br>&lt;3 <img src="https://a.example/a.png"></p>';
  expect(textOfHtml(body)).toBe("Dear parents “Tom's” & Ann <3");
  expect(textOfHtml('')).toBe('');
});

// Loose words come first, then the caption, then the cells, whatever their order in the source. In
// the last case a table outside any cell ends the first one, so it and "Thanks" follow "Rice".
test.each([
  ['<table><caption>Menu</caption>New <tr>today<td>Rice</td></tr></table>', 'New today Menu Rice'],
  ['<table><tr><td>Rice</td></tr><p>Bring a hat</p><style>p{}</style>', 'Bring a hat Rice'],
  ['<table><colgroup><tr><td>Rice</td></tr><table><tr><td>Fish</td></tr></table>Thanks', 'Rice Fish Thanks'],
])('words outside the cells stand where a browser puts them: %s', (html, shown) => {
  expect(textOfHtml(html)).toBe(shown);
});

test.each(['<b>', '<div>', '<ul><li>', '<table><tr><td>'])(
  '3,000 times %s keeps its words and lines',
  tags => {
    // Goes far past the 200 levels that the tree keeps. Below that, empty blocks stand in for the
    // paragraph's start and end, which is why "one", "two" and "three" still become three lines.
    const html = `${tags.repeat(3000)}one<p>t<i>wo</i></p><script>run()</script>three`;
    expect(parseHtml(html)).toHaveLength(3);
    expect(textOfHtml(html)).toBe('one two three');
  },
);

// Of the twenty nested tables, the innermost has one filled column and dissolves; the next three
// stay tables, and those further out hold three levels already and are flattened. In the second
// case 20 cells of 50 by 50 claim 50,000 places, over the limit of 5,000.
test.each([
  ['tables in tables', '<table><tr><td>a<td>'.repeat(20), 20, 3],
  ['cells that reach far', `<table><tr>${'<td colspan=50 rowspan=50>a'.repeat(20)}`, 20, 0],
])('%s are too costly to draw, and keep their words', (_, html, count, tables) => {
  // Splitting at the key gives one piece more than there are tables.
  expect(JSON.stringify(parseHtml(html)).split('"table"')).toHaveLength(tables + 1);
  expect(textOfHtml(html).split(' ')).toHaveLength(count);
});

test('what stands below a cell of several rows stays in its column, and a table only scrolls when it must', () => {
  const rows = placeCells([
    [cell('Tue', { rows: 2 }), cell('Lunch'), cell('Fish soup with rice and some greens')],
    [cell('Tea'), cell('Cake')],
  ]);
  // "Tue" still takes the first column here, so the row opens with a slot that has no cell.
  expect(rows[1].map(({ cell: found }) => found?.blocks[0])).toEqual([
    undefined,
    { runs: [text('Tea')] },
    { runs: [text('Cake')] },
  ]);
  // The columns want about 346 in all and need about 210. At 1000 they get their wish, at 250 the
  // last column takes up the spare room, and at 50 they keep what they need and the table scrolls.
  const whole = (room: number) => columnWidths(rows, room).reduce((sum, width) => sum + width, 0);
  expect(whole(1000)).toBeLessThan(400);
  expect(whole(250)).toBeGreaterThan(240);
  expect(whole(250)).toBeLessThanOrEqual(250);
  expect(whole(50)).toBeGreaterThan(100);
  // Just short of the need, at 200 instead of 209, the columns are squeezed to fit rather than
  // scroll.
  expect(whole(whole(0) - 9)).toBeLessThanOrEqual(whole(0) - 9);
  const days = columnWidths(placeCells([[cell('WED'), cell('')]]), 0);
  // Capitals count for more: "WED" comes to 59 with its padding, where three plain letters would
  // give 49.
  expect(days[0]).toBeGreaterThan(55);
});
