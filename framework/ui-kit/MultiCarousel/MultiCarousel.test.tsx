import * as screenReader from '@platform/device/screenReader';
import * as onScreen from '@platform/layout/onScreen';
import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { FlatList, Text } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import { InViewContext } from '../state/InViewContext';
import { MultiCarousel, type MultiCarouselProps } from './MultiCarousel';

jest.mock('react-native-reanimated', () => ({ useReducedMotion: jest.fn() }));

const WIDTH = 400;
const createItems = (count: number) => Array.from({ length: count }, (_, index) => ({ id: `Coat ${index}` }));

type Props = Partial<MultiCarouselProps<{ id: string }>>;

const createUi = (props: Props) => (
  <MultiCarousel
    accessibilityLabel="Coats"
    data={createItems(3)}
    itemsPerPage={1}
    renderItem={({ item }) => <Text>{item.id}</Text>}
    {...props}
  />
);

const scrollTo = (x: number, contentWidth = WIDTH * 3) =>
  fireEvent.scroll(screen.getByLabelText('Coats'), {
    nativeEvent: {
      contentOffset: { x, y: 0 },
      contentSize: { width: contentWidth, height: 100 },
      layoutMeasurement: { width: WIDTH, height: 100 },
    },
  });

const getPage = () => screen.getAllByTestId(/dot/).findIndex(({ props }) => props.testID === 'active-dot');

const scrollRequests = jest.fn();

const layOut = (width: number) =>
  fireEvent(screen.getByLabelText('Coats'), 'layout', {
    nativeEvent: { layout: { x: 0, y: 0, width, height: 100 } },
  });

async function renderCarousel(props: Props = {}) {
  await render(createUi(props));
  layOut(WIDTH);
}

beforeEach(() => {
  jest.useFakeTimers();
  scrollRequests.mockClear();
  jest.mocked(useReducedMotion).mockReturnValue(false);
  // In tests, the list reaches its target immediately.
  jest.spyOn(FlatList.prototype, 'scrollToOffset').mockImplementation(({ offset, animated }) => {
    scrollRequests(offset, animated);
    scrollTo(offset);
  });
});
afterEach(() => jest.restoreAllMocks());

const press = (name: string) =>
  userEvent.setup({ advanceTimers: jest.advanceTimersByTime }).press(screen.getByRole('button', { name }));
const advanceTime = (time: number) => act(async () => void jest.advanceTimersByTime(time));

test('autoplay loops through the pages until an arrow is pressed', async () => {
  const onSlideChange = jest.fn();
  await renderCarousel({ autoplay: true, autoplayTimeoutDuration: 1000, onSlideChange, showArrow: true });
  const pages = [];
  for (let turn = 0; turn < 3; turn += 1) {
    await advanceTime(1000);
    pages.push(getPage());
  }
  expect(pages).toEqual([1, 2, 0]);
  expect(onSlideChange.mock.calls.flat()).toEqual([
    { currentIndex: 0, nextIndex: 1 },
    { currentIndex: 1, nextIndex: 2 },
    { currentIndex: 2, nextIndex: 0 },
  ]);
  expect(screen.queryByRole('button', { name: 'Show previous' })).toBeNull();
  await press('Show next');
  await advanceTime(5000);
  expect(getPage()).toBe(1);
});

test('with a short interval, autoplay jumps instead of sliding', async () => {
  await renderCarousel({ autoplay: true, autoplayTimeoutDuration: 300 });
  await advanceTime(300);
  expect(scrollRequests.mock.calls).toEqual([[WIDTH, false]]);
});

test('an interrupted page change is repeated', async () => {
  await renderCarousel({ autoplay: true, autoplayTimeoutDuration: 1000 });
  jest.spyOn(FlatList.prototype, 'scrollToOffset').mockImplementationOnce(() => scrollTo(5));
  await advanceTime(1000);
  expect(getPage()).toBe(0);
  await advanceTime(1000);
  expect(getPage()).toBe(1);
});

test('autoplay pauses while the carousel is hidden', async () => {
  const autoplaying = createUi({ autoplay: true, autoplayTimeoutDuration: 1000 });
  await render(<InViewContext value={false}>{autoplaying}</InViewContext>);
  layOut(WIDTH);
  await advanceTime(3000);
  expect(scrollRequests).not.toHaveBeenCalled();
  await screen.rerender(<InViewContext value>{autoplaying}</InViewContext>);
  await advanceTime(1000);
  expect(getPage()).toBe(1);
});

test('autoplay pauses while the carousel is scrolled out of view, and then resumes', async () => {
  let scroll = (_isOnScreen: boolean) => {};
  jest.spyOn(onScreen, 'watchOnScreen').mockImplementation((_view, listener) => {
    scroll = listener;
    return () => {};
  });
  await renderCarousel({ autoplay: true, autoplayTimeoutDuration: 1000 });
  const pages = [];
  for (const isOnScreen of [true, false, true]) {
    await act(async () => scroll(isOnScreen));
    await advanceTime(1000);
    pages.push(getPage());
  }
  expect(pages).toEqual([1, 1, 2]);
});

test.each([
  ['with reduced motion', () => void jest.mocked(useReducedMotion).mockReturnValue(true)],
  ['with a screen reader', () => void jest.spyOn(screenReader, 'useScreenReader').mockReturnValue(true)],
])('%s, only the shopper changes the pages', async (_case, setUp) => {
  setUp();
  await renderCarousel({ autoplay: true, autoplayTimeoutDuration: 1000, showArrow: true });
  await advanceTime(3000);
  expect(getPage()).toBe(0);
  await press('Show next');
  expect(getPage()).toBe(1);
});

test('the back arrow leads back to the first page, even if the last pages begin at the same position', async () => {
  const end = 446;
  const scroll = (x: number) => scrollTo(Math.min(x, end), end + WIDTH);
  jest.spyOn(FlatList.prototype, 'scrollToOffset').mockImplementation(({ offset }) => scroll(offset));
  await renderCarousel({ data: createItems(7), itemsPerPage: 2.98, peekSize: 40, showArrow: true });
  await act(async () => scroll(end));
  const pages = [getPage()];
  while (screen.queryByRole('button', { name: 'Show previous' }) && pages.length < 7) {
    await press('Show previous');
    pages.push(getPage());
  }
  expect(pages).toEqual([3, 1, 0]);
});

test('there are no arrows if all items are visible, even if there are several pages', async () => {
  await renderCarousel({ data: createItems(3), itemsPerPage: 2.98, peekSize: 40, showArrow: true });
  expect(screen.getByRole('button', { name: 'Show next' })).toBeOnTheScreen();
  await act(async () => void fireEvent(screen.getByLabelText('Coats'), 'contentSizeChange', 362, 100));
  expect(screen.queryByRole('button')).toBeNull();
});

test('does not treat the last rendered item as the last item', async () => {
  const onSlideChange = jest.fn();
  await renderCarousel({ data: createItems(200), onSlideChange });
  await act(async () => scrollTo(9 * WIDTH, 10 * WIDTH));
  expect(onSlideChange.mock.calls).toEqual([[{ currentIndex: 0, nextIndex: 9 }]]);
});

test("the current page stays the same when the window's width changes", async () => {
  await renderCarousel();
  await act(async () => scrollTo(WIDTH));
  await act(async () => void layOut(300));
  expect([getPage(), scrollRequests.mock.calls]).toEqual([1, [[300, false]]]);
});

test('when the current page disappears with its items, the last page is shown', async () => {
  await renderCarousel({ data: createItems(6) });
  await act(async () => scrollTo(4 * WIDTH, 6 * WIDTH));
  expect(getPage()).toBe(4);
  await screen.rerender(createUi({ data: createItems(2) }));
  expect(getPage()).toBe(1);
});

test('a single item has neither dots nor arrows, and without data nothing is rendered', async () => {
  await render(createUi({ data: createItems(1), showArrow: true }));
  expect(screen.getByText('Coat 0')).toBeOnTheScreen();
  expect(screen.queryByTestId(/dot/)).toBeNull();
  expect(screen.queryByRole('button')).toBeNull();
  await screen.rerender(createUi({ data: undefined }));
  expect(screen.toJSON()).toBeNull();
});

test('invalid props are logged, and one item per page is rendered', async () => {
  const consoleError = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  await renderCarousel({ itemsPerPage: 0, peekSize: 0.3 });
  expect(consoleError.mock.calls).toEqual([
    ['MultiCarousel: itemsPerPage must be greater than 0, received 0'],
    ['MultiCarousel: (peekSize * 2) must be an integer but got (0.3 * 2)'],
  ]);
  expect(screen.getAllByTestId(/dot/)).toHaveLength(3);
});
