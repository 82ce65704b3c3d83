import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { FlatList, Text } from 'react-native';
import type { MultiCarouselProps } from './Carousel';
import type { CarouselController } from './controller';
import { MultiCarousel } from './MultiCarousel';

const WIDTH = 400;
const listItems = (count: number) => Array.from({ length: count }, (_, index) => ({ id: `Coat ${index}` }));

type Props = Partial<MultiCarouselProps<{ id: string }>>;

const draw = (props: Props) => (
  <MultiCarousel
    accessibilityLabel="Coats"
    data={listItems(3)}
    itemsPerPage={1}
    renderItem={({ item }) => <Text>{item.id}</Text>}
    {...props}
  />
);

const scrollTo = (x: number, itemCount = 3) =>
  fireEvent.scroll(screen.getByLabelText('Coats'), {
    nativeEvent: {
      contentOffset: { x, y: 0 },
      contentSize: { width: WIDTH * itemCount, height: 100 },
      layoutMeasurement: { width: WIDTH, height: 100 },
    },
  });

const getPage = () => screen.getAllByTestId(/dot/).findIndex(({ props }) => props.testID === 'active-dot');

const requests = jest.fn();

async function show(props: Props = {}) {
  await render(draw(props));
  fireEvent(screen.getByLabelText('Coats'), 'layout', {
    nativeEvent: { layout: { x: 0, y: 0, width: WIDTH, height: 100 } },
  });
}

beforeEach(() => {
  jest.useFakeTimers();
  requests.mockClear();
  // Here the list is where it is told to be at once.
  jest.spyOn(FlatList.prototype, 'scrollToOffset').mockImplementation(({ offset, animated }) => {
    requests(offset, animated);
    scrollTo(offset);
  });
});
afterEach(() => jest.restoreAllMocks());

const pass = (time: number) => act(async () => void jest.advanceTimersByTime(time));

test('it turns by itself, round and round, until an arrow is pressed', async () => {
  const onSlideChange = jest.fn();
  await show({ autoplay: true, autoplayTimeoutDuration: 1000, onSlideChange, showArrow: true });
  const pages = [];
  for (let turn = 0; turn < 3; turn += 1) {
    await pass(1000);
    pages.push(getPage());
  }
  expect(pages).toEqual([1, 2, 0]);
  expect(onSlideChange.mock.calls.flat()).toEqual([
    { currentIndex: 0, nextIndex: 1 },
    { currentIndex: 1, nextIndex: 2 },
    { currentIndex: 2, nextIndex: 0 },
  ]);
  expect(screen.queryByRole('button', { name: 'Show previous' })).toBeNull();
  await userEvent
    .setup({ advanceTimers: jest.advanceTimersByTime })
    .press(screen.getByRole('button', { name: 'Show next' }));
  await pass(5000);
  expect(getPage()).toBe(1);
});

test('a quick carousel jumps', async () => {
  await show({ autoplay: true, autoplayTimeoutDuration: 300 });
  await pass(300);
  expect(requests.mock.calls).toEqual([[WIDTH, false]]);
});

test('from outside it is turned from the page on show', async () => {
  const controllers: CarouselController[] = [];
  await show({ carouselController: (controller) => void controllers.push(controller) });
  const turn = (how: (controller: CarouselController | undefined) => unknown) =>
    act(async () => void (await how(controllers.at(-1))));
  await turn((controller) => controller?.goToPrev());
  await turn((controller) => controller?.goToNext({ nativeEvent: {} }));
  await turn((controller) => controller?.goToNext({ animated: false }));
  await turn((controller) => controller?.goToOrigin());
  await turn((controller) => controller?.goToNext());
  await turn((controller) => controller?.goTo(2, { animated: false }));
  expect(requests.mock.calls).toEqual([
    [0, true],
    [WIDTH, true],
    [2 * WIDTH, false],
    [2 * WIDTH, true],
    [0, true],
    [2 * WIDTH, false],
  ]);
});

test('a page that has gone with its items gives way to the last one', async () => {
  await show({ data: listItems(6) });
  await act(async () => scrollTo(4 * WIDTH, 6));
  expect(getPage()).toBe(4);
  await screen.rerender(draw({ data: listItems(2) }));
  expect(getPage()).toBe(1);
});

test('a single item stands alone, and without data there is nothing', async () => {
  await render(draw({ data: listItems(1), showArrow: true }));
  expect(screen.getByText('Coat 0')).toBeOnTheScreen();
  expect(screen.queryByTestId(/dot/)).toBeNull();
  expect(screen.queryByRole('button')).toBeNull();
  await screen.rerender(draw({ data: undefined }));
  expect(screen.toJSON()).toBeNull();
});

test('whoever wants to know hears that the item on show was replaced', async () => {
  const itemUpdated = jest.fn();
  await show({ itemUpdated });
  await act(async () => scrollTo(WIDTH));
  expect(itemUpdated).not.toHaveBeenCalled();
  const before = listItems(3);
  await screen.rerender(draw({ data: before, itemUpdated }));
  itemUpdated.mockClear();
  const now = [...before.slice(0, 1), { id: 'Cape' }, ...before.slice(2)];
  await screen.rerender(draw({ data: now, itemUpdated }));
  expect(itemUpdated.mock.calls).toEqual([[before[1], now[1], 1, expect.any(Function)]]);
});

test('mistakes are reported, and one item a page is drawn', async () => {
  const log = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  await show({ itemsPerPage: 0, peekSize: 0.3 });
  expect(log.mock.calls).toEqual([
    ['MultiCarousel: itemsPerPage must be greater than 0, received 0'],
    ['MultiCarousel: (peekSize * 2) must be an integer but got (0.3 * 2)'],
  ]);
  expect(screen.getAllByTestId(/dot/)).toHaveLength(3);
});
