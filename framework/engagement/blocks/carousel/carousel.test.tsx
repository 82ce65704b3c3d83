import '@framework/engagement/blocks/registerBlocks';
import { renderBlocks } from '@framework/engagement/blocks/testing';
import { VideoModal } from '@framework/engagement/blocks/video/VideoCarousel';
import * as screenReader from '@platform/device/screenReader';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Dimensions, FlatList } from 'react-native';
import { ImageCarouselBlock } from './ImageCarouselBlock';
import { getSlideSize, layOutRow } from './slides';

const sides = { paddingLeft: 16, paddingRight: 16 };
const options = { itemWidthPercent: 80, itemHorizontalPaddingPercent: 10 };

test('the width of a slide is a percentage of the space between the insets', () => {
  expect(getSlideSize({ containerStyle: sides, options }, 390)).toEqual({
    gap: 10,
    overhang: { left: 16, right: 16 },
    slideWidth: 286,
    sliderWidth: 358,
  });
  const card = { marginLeft: 20, marginRight: 20 };
  expect(getSlideSize({ cardContainerStyle: card, containerStyle: sides }, 390).slideWidth).toBe(318);
  expect(getSlideSize({ containerStyle: { margin: 10, padding: 8, paddingLeft: 0 } }, 390).slideWidth).toBe(
    362,
  );
});

const row = {
  ...getSlideSize({ containerStyle: sides, options }, 390),
  count: 4,
  hasActiveStyle: false,
  isLooped: false,
  hasFreeScroll: false,
};

test.each([
  ['from edge to edge', {}, 0, 16, 16],
  ['with space for the last slide at the active position', { hasActiveStyle: true }, 0, 16, 88],
  ['in the center', { alignment: 'center' }, 0, 52, 52],
  ['at the end', { alignment: 'end' }, 0, 88, 16],
  ['from edge to edge with free scrolling', { alignment: 'center', hasFreeScroll: true }, 0, 16, 16],
  ['between clones', { isLooped: true }, 3, 16, 16],
  ['without clones if there is only one', { count: 1, isLooped: true }, 0, 16, 16],
])('slides are positioned %s', (_case, overrides, cloneCount, paddingLeft, paddingRight) => {
  expect(layOutRow({ ...row, ...overrides })).toMatchObject({ cloneCount, paddingLeft, paddingRight });
});

const width = Dimensions.get('window').width;
const createTexts = (...texts: string[]) => texts.map((text) => ({ private_type: 'Text', text }));
const scrollTo = (x: number) =>
  fireEvent.scroll(screen.UNSAFE_getByType(FlatList), {
    nativeEvent: {
      contentOffset: { x, y: 0 },
      contentSize: { width: 3 * width, height: 100 },
      layoutMeasurement: { width, height: 100 },
    },
  });

test('a carousel advances after its delay, then at its interval', async () => {
  jest.useFakeTimers();
  const scrollToOffset = jest
    .spyOn(FlatList.prototype, 'scrollToOffset')
    .mockImplementation(({ offset }) => scrollTo(offset));
  const items = [1, 2, 3].map((ratio) => ({ ratio }));
  const autoplay = { autoplayDelay: '1.5', autoplayInterval: 3 };
  await renderBlocks([{ private_type: 'ImageCarousel', autoplay, items, pageCounter: true }]);
  const advanceTime = (time: number) => act(async () => void jest.advanceTimersByTime(time));
  for (const [time, visibleSlide] of [
    [1400, 1],
    [100, 2],
    [2900, 2],
    [100, 3],
    [3000, 1],
  ] as const) {
    await advanceTime(time);
    expect(screen.getByText(`${visibleSlide} / 3`)).toBeVisible();
  }
  scrollToOffset.mockRestore();
  jest.useRealTimers();
});

test.each([
  ['clones its slides', false, 4],
  ['has no clones for screen readers', true, 1],
])('a looping carousel %s', async (_case, hasScreenReader, count) => {
  jest.spyOn(screenReader, 'useScreenReader').mockReturnValue(hasScreenReader);
  await renderBlocks([{ private_type: 'CustomCarousel', items: createTexts('Linen', 'Wool'), loop: true }]);
  expect(screen.getAllByText('Linen', { includeHiddenElements: true })).toHaveLength(count);
  jest.restoreAllMocks();
});

test('a carousel that loses the visible slide continues from its new last one', async () => {
  const createUi = (count: number) => (
    <ImageCarouselBlock items={Array.from({ length: count }, () => ({ ratio: 1 }))} pageCounter />
  );
  await render(createUi(3));
  await scrollTo(2 * width);
  expect(screen.getByText('3 / 3')).toBeVisible();
  await screen.rerender(createUi(2));
  expect(screen.getByText('2 / 2')).toBeVisible();
});

test('a custom carousel renders only text and images', async () => {
  await renderBlocks([
    {
      private_type: 'CustomCarousel',
      items: [...createTexts('Linen'), { private_type: 'CTA', text: 'Shop' }],
    },
  ]);
  expect(screen.getByText('Linen')).toBeVisible();
  expect(screen.queryByText('Shop')).toBeNull();
});

const video = { source: { src: 'https://a.test/film.mp4' } };
const below = { enabled: true, items: createTexts('More') };

test.each<[string, string, object, unknown[], unknown[]]>([
  ['follows its link', 'VideoCarousel', { link: '/shop', video }, ['/shop'], []],
  ['plays its video', 'VideoCarousel', { video }, [], [video]],
  ['handles its video like a link', 'ImageCarouselV2', { video }, [video], []],
  ['follows a link that contains no video', 'VideoCarousel', { link: { source: {} } }, [{ source: {} }], []],
])('the text below a slide %s', async (_case, private_type, target, followed, played) => {
  const item = { private_type: 'Text', text: 'Linen', textBelowImage: below, ...target };
  const { handleAction } = await renderBlocks([{ private_type, items: [item] }]);
  await fireEvent.press(screen.getByText('More'));
  expect(handleAction.mock.calls.map(([{ value }]) => value)).toEqual(followed);
  const modals = screen.UNSAFE_queryAllByType(VideoModal);
  expect(modals.flatMap(({ props }) => props.video ?? [])).toEqual(played);
});

test.each([
  ['ImageCarouselV2', 0],
  ['StackedImageCarousel', 1],
])('a button in a slide of %s handles %i presses', async (private_type, presses) => {
  const button = { private_type: 'CTA', text: 'Shop', actions: { value: '/shop' } };
  const { handleAction } = await renderBlocks([{ private_type, items: [button] }]);
  fireEvent.press(screen.getByText('Shop'));
  expect(handleAction).toHaveBeenCalledTimes(presses);
});

test('adds the “view more” slide only if it is enabled', async () => {
  const viewMore = { enabled: true, text: 'See all', link: '/all' };
  const carousel = { private_type: 'ImageCarouselV2', items: [{ ...createTexts('Linen')[0], ratio: '0.8' }] };
  const { handleAction } = await renderBlocks([{ ...carousel, viewMore }]);
  fireEvent.press(screen.getByText('See all'));
  expect(handleAction).toHaveBeenCalledWith(expect.objectContaining({ value: '/all' }));
  screen.unmount();
  await renderBlocks([{ ...carousel, viewMore: { ...viewMore, enabled: 'true' } }]);
  expect(screen.queryByText('See all')).toBeNull();
});

test('stacked slides form columns with one dot each, and an odd last slide is rendered', async () => {
  await renderBlocks([
    {
      private_type: 'StackedImageCarousel',
      items: createTexts('One', 'Two', 'Three'),
      pagination: { dotSize: 8 },
    },
  ]);
  expect(screen.getByText('Three')).toBeVisible();
  expect(screen.getAllByTestId(/dot/, { includeHiddenElements: true })).toHaveLength(2);
});
