import { highlightStr } from './highlightStr';

/** Returns the title's segments, with the highlighted ones in brackets. */
const write = (title: string, typed?: string) =>
  highlightStr(title, typed)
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
])('%s, where %s was typed', (title, typed, expected) => expect(write(title, typed)).toBe(expected));

test('an empty title is one empty segment', () =>
  expect(highlightStr('', 'a')).toEqual([{ isHighlight: false, str: '' }]));
