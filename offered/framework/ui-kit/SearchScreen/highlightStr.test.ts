import { highlightStr } from './highlightStr';

/** Returns the title's segments, with the highlighted ones in brackets. */
const format = (title: string, query?: string) =>
  highlightStr(title, query)
    .map(({ isHighlight, str }) => (isHighlight ? `[${str}]` : str))
    .join('|');

test.each([
  ['Bandana', 'AN', 'B|[an]|d|[an]|a'],
  ['Bandana', 'ana', 'Band|[ana]'],
  ['aaa', 'aa', '[aa]|a'],
  ['No. 5 (new)', '.', 'No|[.]| 5 (new)'],
  ['No. 5 (new)', '(', 'No. 5 |[(]|new)'],
  ['İpek Coat', 'coat', 'İpek |[Coat]'],
  ['Cap', 'Caps', 'Cap'],
  ['Cap', '', 'Cap'],
  ['Cap', undefined, 'Cap'],
])('highlights matches: "%s", query "%s"', (title, query, expected) =>
  expect(format(title, query)).toBe(expected),
);

test('an empty title is one empty segment', () =>
  expect(highlightStr('', 'a')).toEqual([{ isHighlight: false, str: '' }]));
