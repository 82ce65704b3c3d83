import { fillRows } from './rows';

test.each<[string, number, Record<number, number>, string[]]>([
  ['items in order', 2, {}, ['ab', 'cd', 'e']],
  ['a wide item alone if it fills the row', 2, { 1: 2 }, ['a', 'b', 'cd', 'e']],
  ['a wide item beside a narrow one', 3, { 0: 2 }, ['ab', 'cde']],
  ['items at most as wide as the grid, and at least one column wide', 2, { 0: 9, 2: 0 }, ['a', 'bc', 'de']],
])('rows contain %s', (_name, columns, widths, expected) => {
  const rows = fillRows([...'abcde'], columns, (_item, index) => widths[index]);
  expect(rows.map((row) => row.map(({ item }) => item).join(''))).toEqual(expected);
});
