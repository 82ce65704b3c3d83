import { groupByAlphabet } from './groupByAlphabet';
import { getLetterIndex, getSectionTop, HEADER_KEY, LETTER_HEIGHT } from './letterPositions';

test('items are grouped by their first letters, after those that begin with another character', () => {
  const items = ['b2', 'Été', 'Corla', '88 Rivet', 'B1', 'ホシ', 'ant'].map((value) => ({
    key: value,
    value,
  }));
  const sections = groupByAlphabet(items).map(({ data, title }) => [title, data.map(({ value }) => value)]);
  expect(sections).toEqual([
    ['#', ['Été', '88 Rivet', 'ホシ']],
    ['A', ['ant']],
    ['B', ['b2', 'B1']],
    ['C', ['Corla']],
  ]);
});

test.each([
  [-5, 0],
  [7, 0],
  [10, 1],
  [2 * LETTER_HEIGHT, 2],
  [500, 3],
])('in an index of four letters, a touch at y = %d selects the letter with index %d', (y, index) => {
  expect(getLetterIndex(y, 4)).toBe(index);
});

test('a section begins below the header and the earlier sections', () => {
  const heights = { [HEADER_KEY]: 60, '#': 100, C: 40, Gone: 999 };
  expect([0, 1, 2].map((index) => getSectionTop(heights, ['#', 'A', 'C'], index))).toEqual([60, 160, 160]);
});
