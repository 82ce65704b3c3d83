import { GestureHandler } from '@framework/engagement/blocks/image/GestureHandler';
import { HorizontalList } from '@platform/controls/horizontalList';
import { Pressable } from '@platform/controls/pressable';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { EngagementComp } from './EngagementComp';

const createContent = (text: string) => ({ private_blocks: [{ private_type: 'Text', text }] });

const scrollTo = (y: number) =>
  fireEvent.scroll(screen.getByText('Long'), {
    nativeEvent: {
      contentOffset: { x: 0, y },
      contentSize: { height: 2000, width: 390 },
      layoutMeasurement: { height: 700, width: 390 },
    },
  });

describe('a story sheet', () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  test.each([
    ['its close button', 0, () => fireEvent.press(screen.getByRole('button', { name: 'Close' }))],
    ['scrolling back to its top', 0, () => scrollTo(0)],
    [
      'its close button, after scrolling down',
      100,
      () => fireEvent.press(screen.getByRole('button', { name: 'Close' })),
    ],
  ])('is closed once, by %s', async (_case, wait, leave) => {
    const onBack = jest.fn();
    await render(<EngagementComp animateScroll backButton content={createContent('Long')} onBack={onBack} />);
    await scrollTo(0);
    expect(onBack).not.toHaveBeenCalled();
    await scrollTo(wait * 7 || 1);
    await leave();
    await act(() => jest.advanceTimersByTime(Math.max(0, wait - 1)));
    expect(onBack).toHaveBeenCalledTimes(wait ? 0 : 1);
    await act(() => jest.advanceTimersByTime(2));
    await leave();
    await screen.unmount();
    expect(onBack).toHaveBeenCalledTimes(1);
  });
});

test('in a carousel, a full-screen card blocks horizontal scrolling while it is swiped, and fades the page number and title as it opens', async () => {
  jest.useFakeTimers();
  const card = { private_type: 'FullScreenImageCard', contents: { Headline: { text: 'Linen' } }, story: {} };
  const content = { private_type: 'feed', private_blocks: [card, { private_type: 'Text' }] };
  const props = { handleShowStory() {}, content, navBarTitle: 'Spring', renderType: 'carousel' } as const;
  await render(<EngagementComp {...props} />);
  await act(() => jest.advanceTimersByTime(500));
  const { props: gestureArea } = screen.UNSAFE_getByType(GestureHandler);
  const isScrollEnabled = () => screen.UNSAFE_getByType(HorizontalList).props.scrollEnabled;
  await act(() => gestureArea.setScrollEnabled(false));
  expect(isScrollEnabled()).toBe(false);
  await act(() => gestureArea.setScrollEnabled(true));
  expect(isScrollEnabled()).toBe(true);
  await fireEvent.press(screen.getByText('Linen'));
  await act(() => jest.advanceTimersByTime(450));
  expect(screen.getByText('1 / 2')).not.toBeVisible();
  expect(screen.getByText('Spring')).not.toBeVisible();
  await act(() => jest.advanceTimersByTime(2000));
  expect(screen.getByText('1 / 2')).toBeVisible();
  expect(screen.getByText('Spring')).toBeVisible();
  jest.useRealTimers();
});

test('closes the story sheet before it opens a product', async () => {
  const onBack = jest.fn();
  const product = {
    private_type: 'GridWall',
    deepLinkUrl: 'https://shop.test/',
    items: [{ productId: '1' }],
  };
  await render(<EngagementComp animate content={{ private_blocks: [product] }} onBack={onBack} />);
  await fireEvent.press(screen.UNSAFE_getByType(Pressable));
  await waitFor(() => expect(onBack).toHaveBeenCalledTimes(1));
});
