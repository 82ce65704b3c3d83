import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Text } from 'react-native';
import { LoyaltyCarousel } from './LoyaltyCarousel';
import type { CarouselEntry } from './Pager';

jest.useFakeTimers();

type Item = { id: string };
type Render = ComponentProps<typeof LoyaltyCarousel<Item>>['renderCarouselItem'];

const renderItem = ({ item }: CarouselEntry<Item>) => <Text>{item.id}</Text>;

/** A carousel with one item for each letter. */
const carousel = (letters: string, renderCarouselItem: Render = renderItem) => (
  <LoyaltyCarousel
    data={[...letters].map((id) => ({ id }))}
    height={200}
    paginationItemType="dot-line"
    renderCarouselItem={renderCarouselItem}
  />
);

const wait = (milliseconds = 1000) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

async function turn(side: 'Left Button' | 'Right button', times = 1): Promise<void> {
  for (let turned = 0; turned < times; turned += 1) {
    await fireEvent.press(screen.getByRole('button', { name: `Page ${side}` }));
    await wait();
  }
}

const getShown = () => screen.getByText(/./, { includeHiddenElements: false }).props.children;

/** Returns the page marks as text: a long one for the visible page. */
const getMarks = (): string =>
  screen
    .queryAllByTestId('page-mark')
    .map(({ props }) => (props.style.width > 4 ? '—' : '·'))
    .join('');

test.each([
  ['Right button', 1, 'b', '·—·'],
  ['Right button', 3, 'a', '—··'],
  ['Left Button', 1, 'c', '··—'],
  ['Left Button', 5, 'b', '·—·'],
] as const)('pressed at its %s %i times it shows %s', async (side, times, shown, marks) => {
  await render(carousel('abc'));
  await turn(side, times);
  expect([getShown(), getMarks()]).toEqual([shown, marks]);
});

test('a single item has no pagination, and an empty list renders nothing', async () => {
  await render(carousel('a'));
  expect(getShown()).toBe('a');
  expect(screen.queryAllByRole('button')).toEqual([]);
  await screen.rerender(carousel(''));
  expect(screen.toJSON()).toBeNull();
});

test('the renderer factory gets the visible index', async () => {
  const renderKnowing: Render = (current, _data) =>
    function renderOne({ index, item }) {
      return <Text>{index === current ? `${item.id}!` : item.id}</Text>;
    };
  await render(carousel('abc', renderKnowing));
  await turn('Right button');
  expect(getShown()).toBe('b!');
  expect(screen.queryByText('a!', { includeHiddenElements: true })).toBeNull();
});

test('new items start at the first one, and the same items again change nothing', async () => {
  await render(carousel('abc'));
  await turn('Right button');
  await screen.rerender(carousel('abcd'));
  await wait();
  expect([getShown(), getMarks()]).toEqual(['b', '·—··']);
  await screen.rerender(carousel('xyz'));
  expect(getMarks()).toBe('');
  // The pages go back first, then the marks appear.
  await wait();
  await wait();
  expect([getShown(), getMarks()]).toEqual(['x', '—··']);
});

test('shows an existing item after the visible one was removed', async () => {
  await render(carousel('abcd'));
  await turn('Left Button');
  await screen.rerender(carousel('abc'));
  await wait();
  expect([getShown(), getMarks()]).toEqual(['a', '—··']);
});
