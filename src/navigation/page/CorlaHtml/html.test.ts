import { type Block, parseHtml } from './parseHtml';
import { repairHtml } from './repairHtml';

/** Returns the rendered blocks as plain lines, with a mark for each list item, and links in brackets. */
function toLines(blocks: readonly Block[], indent = ''): string[] {
  return blocks.flatMap((block) => {
    if (block.type === 'text') {
      return indent + block.runs.map(({ href, text }) => (href ? `[${text}](${href})` : text)).join('');
    }
    if (block.type === 'list') return block.items.flatMap((item) => toLines(item, `${indent}• `));
    if (block.type === 'row') return block.cells.map((cell) => toLines(cell).join(' ')).join(' | ');
    return `image ${block.url}`;
  });
}

const convert = (html: string) => toLines(parseHtml(repairHtml(html), 'https://corla.test'));

test.each<[string, string, string[]]>([
  ['an empty string', '', []],
  [
    'a break between two words of one line',
    '<p>Full-grain leather<br>Sole of rubber</p>',
    ['Full-grain leather Sole of rubber'],
  ],
  ['breaks in a text of several lines', '<p>Leather<br/>\nRubber<br>\nCork</p>', ['Leather\nRubber Cork']],
  ['an empty line', '<p>One</p>\n<p><br></p>\n<p>Two</p>', ['One', ' ', 'Two']],
  [
    'no empty line after a list',
    '<ul>\n<li>One</li>\n</ul>\n<p><br></p>\n<p> </p>\n<p><br></p>\n<p>Two</p>',
    ['• One', 'Two'],
  ],
  ['an empty list', '<ul></ul>\n<p>One</p>', ['One']],
  ['a list in a list', '<ul><li>One<ul><li>Two</li></ul></li></ul>', ['• One', '• • Two']],
  [
    'entities and white space',
    '<p> Salt &amp;&nbsp;pepper,\n  <b> caf&eacute; </b> </p>',
    ['Salt &\u00a0pepper, café '],
  ],
  [
    'a link',
    '<p>See <a href="https://a.test/?b=1&amp;c=2">the <b>care</b> page</a>.</p>',
    ['See [the ](https://a.test/?b=1&c=2)[care](https://a.test/?b=1&c=2)[ page](https://a.test/?b=1&c=2).'],
  ],
  [
    'relative URLs',
    '<p><a href="/pages/care">Care</a>, <a href="mailto:a@b.test">mail</a></p><img src="//cdn.test/a.png"><img src="/b.png">',
    [
      '[Care](https://corla.test/pages/care), [mail](mailto:a@b.test)',
      'image https://cdn.test/a.png',
      'image https://corla.test/b.png',
    ],
  ],
  ['a table of sizes', '<table><tr><th>S</th><td>48 cm</td></tr></table>', ['S | 48 cm']],
  [
    'scripts and controls, which are removed',
    '<meta charset="utf-8"><script>alert(1)</script><button>Buy</button><img src="javascript:x"><p onclick="x">One</p>',
    ['One'],
  ],
])('HTML is converted to text: %s', (_name, html, lines) => {
  expect(convert(html)).toEqual(lines);
});

// With backtracking at every paragraph, this would take hours.
test('a megabyte of HTML on one line is parsed quickly', () => {
  expect(convert(`<br>${'<p>One</p>'.repeat(100_000)}`)).toHaveLength(100_001);
});
