import { fillRows } from './rows';

test.each<[string, number, Record<number, number>, string[]]>([
  ['one after another', 2, {}, ['ab', 'cd', 'e']],
  ['a wide one in a row of its own, between others', 2, { 1: 2 }, ['a', 'b', 'cd', 'e']],
  ['a wide one beside another', 3, { 0: 2 }, ['ab', 'cde']],
  ['none wider than the grid, none without a width', 2, { 0: 9, 2: 0 }, ['a', 'bc', 'de']],
])('rows contain %s', (_name, columns, widths, expected) => {
  const rows = fillRows([...'abcde'], columns, (_item, index) => widths[index]);
  expect(rows.map((row) => row.map(({ item }) => item).join(''))).toEqual(expected);
});
