import { render, screen, within } from '@testing-library/react-native';
import { StyleSheet, View } from 'react-native';
import { getAnimatedStyle, makeMutable } from 'react-native-reanimated';
import { Pagination } from './Pagination';

const WIDTH = 750;

async function renderPagination(type: 'dot' | 'dot-line' | 'line', length: number, at: number) {
  await render(<Pagination length={length} position={makeMutable(at)} type={type} />);
  return screen.getAllByTestId('page-mark').map((mark) => getAnimatedStyle(mark as never));
}

test.each([
  [3, 0, [0]],
  [3, 0.4, [0]],
  [3, 0.6, [1]],
  [3, 2, [2]],
  [3, 2.4, [2]],
  [3, 2.6, [0]],
  [2, 1, [1]],
])('of %i dots at position %d, the filled one has the index %j', async (length, at, filled) => {
  const colors = (await renderPagination('dot', length, at)).map(({ backgroundColor }) => backgroundColor);
  const inactive = colors.find((color, index) => colors.indexOf(color, index + 1) > 0) ?? colors[0];
  expect(colors.flatMap((color, index) => (color === inactive ? [] : [index]))).toEqual(filled);
});

test.each([
  [2, 0, [40, 4]],
  [2, 0.5, [22, 22]],
  [4, 3, [4, 4, 4, 40]],
  [4, 3.75, [31, 4, 4, 13]],
])('%i bars at position %d have the widths %j', async (length, at, widths) => {
  expect((await renderPagination('dot-line', length, at)).map(({ width }) => width)).toEqual(widths);
});

test.each([
  [37, 37],
  [38, 1],
])('more than 37 dots become a line: %i pages have %i indicators', async (length, marks) => {
  expect(await renderPagination('dot', length, 0)).toHaveLength(marks);
});

test.each([
  [3, 0, 0, 1 / 3],
  [3, 1, 1 / 3, 2 / 3],
  [4, 3, 3 / 4, 1],
])(
  'in a line for %i pages at position %d, the segment goes from %d to %d of the width',
  async (length, at, from, to) => {
    const [{ transform }] = (await renderPagination('line', length, at)) as [{ transform: object[] }];
    const { translateX } = Object.assign({ translateX: 0 }, ...transform);
    const [segment] = within(screen.getByTestId('page-mark')).UNSAFE_getAllByType(View);
    const { left, width } = StyleSheet.flatten(segment?.props.style);
    const start = left + translateX;
    expect([start / WIDTH, (start + width) / WIDTH]).toEqual([from, to].map((part) => expect.closeTo(part)));
  },
);
