import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { getAnimatedStyle } from 'react-native-reanimated';
import { LoyaltyCarousel } from './LoyaltyCarousel';
import type { CarouselEntry } from './Pager';

jest.useFakeTimers();

type Item = { id: string };

const renderItem = ({ item }: CarouselEntry<Item>) => <Text>{item.id}</Text>;

/** A carousel with one item for each letter. */
const carousel = (letters: string, renderCarouselItem: typeof renderItem = renderItem) => (
  <LoyaltyCarousel
    data={[...letters].map((id) => ({ id }))}
    height={200}
    paginationType="dot-line"
    renderCarouselItem={renderCarouselItem}
  />
);

const wait = (milliseconds = 1000) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

async function changePage(side: 'Left Button' | 'Right button', times = 1): Promise<void> {
  for (let count = 0; count < times; count += 1) {
    await fireEvent.press(screen.getByRole('button', { name: `Page ${side}` }));
    await wait();
  }
}

const getVisibleText = () => screen.getByText(/./, { includeHiddenElements: false }).props.children;

/** Returns the page indicators as text, with a dash for the visible page. */
const getIndicators = (): string =>
  screen
    .queryAllByTestId('page-mark')
    .map((mark) => (Number(getAnimatedStyle(mark as never).width) > 4 ? '—' : '·'))
    .join('');

test.each([
  ['Right button', 1, 'b', '·—·'],
  ['Right button', 3, 'a', '—··'],
  ['Left Button', 1, 'c', '··—'],
  ['Left Button', 5, 'b', '·—·'],
] as const)(
  'after its "%s" is pressed %i times, the carousel shows item %s',
  async (button, times, text, indicators) => {
    await render(carousel('abc'));
    await changePage(button, times);
    expect([getVisibleText(), getIndicators()]).toEqual([text, indicators]);
  },
);

test('a single item has no pagination, and an empty list renders nothing', async () => {
  await render(carousel('a'));
  expect(getVisibleText()).toBe('a');
  expect(screen.queryAllByRole('button')).toEqual([]);
  await screen.rerender(carousel(''));
  expect(screen.toJSON()).toBeNull();
});

test('an item is rendered again when it becomes visible', async () => {
  await render(carousel('abc', ({ isShown, item }) => <Text>{isShown ? `${item.id}!` : item.id}</Text>));
  await changePage('Right button');
  expect(getVisibleText()).toBe('b!');
  expect(screen.queryByText('a!', { includeHiddenElements: true })).toBeNull();
});

test('new items start at the first page, and appended items do not change the page', async () => {
  await render(carousel('abc'));
  await changePage('Right button');
  await screen.rerender(carousel('abcd'));
  await wait();
  expect([getVisibleText(), getIndicators()]).toEqual(['b', '·—··']);
  await screen.rerender(carousel('xyz'));
  expect([getVisibleText(), getIndicators()]).toEqual(['x', '—··']);
});

test('shows an existing item after the visible one was removed', async () => {
  await render(carousel('abcd'));
  await changePage('Left Button');
  await screen.rerender(carousel('abc'));
  await wait();
  expect([getVisibleText(), getIndicators()]).toEqual(['a', '—··']);
});
