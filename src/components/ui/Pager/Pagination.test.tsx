import { act, render, screen } from '@testing-library/react-native';
import { Animated, StyleSheet } from 'react-native';
import { Pagination, type PaginationItemType } from './Pagination';

const WIDTH = 750;

async function renderPagination(paginationItemType: PaginationItemType, length: number, at: number) {
  const progress = new Animated.Value(0);
  await render(
    <Pagination length={length} paginationItemType={paginationItemType} progressValue={progress} />,
  );
  await act(async () => progress.setValue(at));
  return screen.getAllByTestId('page-mark').map(({ props }) => StyleSheet.flatten(props.style));
}

const getLeft = ({ transform }: { transform: { translateX: number }[] }) => transform[0]?.translateX ?? 0;

test.each([
  [3, 0, [0]],
  [3, 0.4, [0]],
  [3, 0.6, [1]],
  [3, 2, [2]],
  [3, 2.4, [2]],
  [3, 2.6, [0]],
  [2, 1, [1]],
])('of %i dots at progress %d, the filled one has the index %j', async (length, at, filled) => {
  const dots = await renderPagination('dot', length, at);
  expect(dots.flatMap((style, index) => (getLeft(style) === 0 ? [index] : []))).toEqual(filled);
});

test.each([
  [2, 0, [40, 4]],
  [2, 0.5, [22, 22]],
  [4, 3, [4, 4, 4, 40]],
  [4, 3.75, [31, 4, 4, 13]],
])('%i bars at progress %d have the widths %j', async (length, at, widths) => {
  expect((await renderPagination('dot-line', length, at)).map(({ width }) => width)).toEqual(widths);
});

test.each([
  [37, 37],
  [38, 2],
])('more than 37 dots become a line of two segments: %i pages have %i indicators', async (length, marks) => {
  expect(await renderPagination('dot', length, 0)).toHaveLength(marks);
});

test.each([
  [3, 0, 0, 1 / 3],
  [3, 1, 1 / 3, 2 / 3],
  [4, 3, 3 / 4, 1],
])(
  'in a line for %i pages at progress %d, the segment goes from %d to %d of the width',
  async (length, at, from, to) => {
    const segments = (await renderPagination('line', length, at)).map((style) => [
      getLeft(style),
      getLeft(style) + style.width,
    ]);
    const [start = 0, end = 0] = segments.find(([left = 0, right = 0]) => left < WIDTH && right > 0) ?? [];
    expect([start / WIDTH, end / WIDTH]).toEqual([from, to].map((part) => expect.closeTo(part)));
  },
);
