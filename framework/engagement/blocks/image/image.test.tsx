import '@framework/engagement/blocks/registerBlocks';
import { getCellWidth } from '@framework/engagement/blocks/layout/Columns';
import { renderBlocks } from '@framework/engagement/blocks/testing';
import { registerFeedHandlers } from '@framework/engagement/feedHandlers';
import { CarouselContext } from '@framework/engagement/render/contexts';
import { Pressable } from '@platform/controls/pressable';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Dimensions, Text } from 'react-native';
import { GestureHandler } from './GestureHandler';
import { ImageBlock } from './ImageBlock';
import { ImageFrame } from './ImageFrame';
import { getImageSize } from './imageSize';

registerFeedHandlers({
  ZoomView: ({ isOpen, url }) => <Text>{`${isOpen ? 'Enlarged' : 'Closed'}: ${url}`}</Text>,
});

const source = { uri: 'https://elsewhere.test/shirt.png' };
const container = { insets: 30, windowWidth: 390 };
const firstSlide = { standardRatio: '0.8' };

test.each<[string, object, object, object]>([
  ['is sized by its style without a ratio', { ratio: 2 }, {}, {}],
  ['fills the width between the insets', { useRatio: true, ratio: 1.5 }, {}, { width: 360, height: 240 }],
  ['fills its parent', { useRatio: true, ratio: 1, parentWidth: 230 }, {}, { width: 200, height: 200 }],
  [
    'can have a fixed width and an alignment',
    { useRatio: true, ratio: 2, fixedWidth: 120, fixedAlignment: 'right' },
    {},
    { width: 120, height: 60, alignSelf: 'flex-end' },
  ],
  [
    'has the ratio of the first slide in a carousel',
    { fixedRatio: true, fixedWidth: 120, index: 1, ratio: 2 },
    firstSlide,
    { width: 360, height: 450 },
  ],
  [
    'keeps its own ratio as the first slide',
    { fixedRatio: true, index: 0, ratio: 2 },
    firstSlide,
    { width: 360, height: 180 },
  ],
])('an image %s', (_case, sizing, fields, size) => {
  expect(getImageSize(sizing, { ...container, ...fields })).toEqual(size);
});

test('the cells of a row fill its whole width despite rounding', () => {
  expect([0, 1].map((column) => getCellWidth(343, 2, 10, column))).toEqual([167, 166]);
});

function Slides() {
  const [standardRatio, setRatio] = useState<string>();
  const setImageRatio = (width: number, height: number) => setRatio(String(width / height));
  const slide = { fixedRatio: true, parentWidth: 300, source };
  return (
    <CarouselContext value={{ currentItem: 1, totalItems: 2, setImageRatio, standardRatio }}>
      <ImageBlock {...slide} altText="First" index={0} ratio={0.8} />
      <ImageBlock {...slide} altText="Second" index={1} ratio={2} />
    </CarouselContext>
  );
}

test('the first image of a carousel sets the ratio of the others', async () => {
  await render(<Slides />);
  for (const name of ['First', 'Second'])
    expect(screen.getByLabelText(name)).toHaveStyle({ aspectRatio: 0.8 });
});

const image = (fields: object) => ({ source, altText: 'Shirt', ...fields });

test('an image in a column becomes wider when a foldable phone is opened', async () => {
  const left = { items: [{ private_type: 'ImageWithOverlay', ...image({}) }] };
  await renderBlocks([{ private_type: 'FlexView', contents: { left } }]);
  const window = Dimensions.get('window');
  await act(async () => Dimensions.set({ window: { ...window, width: 800 } }));
  const { style } = screen.UNSAFE_getByType(ImageFrame).props;
  await act(async () => Dimensions.set({ window }));
  expect(style).toMatchObject({ width: 400 });
});

const card = { cardActions: { type: 'modal', value: 'm' } };

test.each<[string, object, object, unknown[], boolean]>([
  ['Image', { link: '/shop' }, {}, ['/shop'], false],
  ['Image', {}, card, [], true],
  ['ImageWithOverlay', { link: '/shop' }, {}, ['/shop'], false],
  ['ImageWithOverlay', {}, card, ['m'], false],
  ['ImageWithOverlay', {}, { cardActions: { type: 'modal' } }, [], true],
  ['ImageGrid', { items: [{ altText: 'Shirt', source }] }, card, ['m'], false],
  ['ImageGrid', { items: [{ altText: 'Shirt', source }] }, {}, [], true],
  ['ImageWithOverlay', { video: { source: { src: 'v' } } }, {}, [{ source: { src: 'v' } }], false],
])('a press on an %s opens %j', async (private_type, fields, context, values, isEnlarged) => {
  const { handleAction } = await renderBlocks([{ private_type, ...image(fields) }], { card: context });
  fireEvent.press(screen.getByLabelText('Shirt'));
  expect(handleAction.mock.calls.map(([{ value }]) => value)).toEqual(values);
  expect(screen.queryByText(`Enlarged: ${source.uri}`) !== null).toBe(isEnlarged);
});

const story = { private_blocks: [] };
const arrow = { accessibilityLabel: 'Open', accessibilityRole: 'button', type: 'rightArrow' };
const named = { accessibilityLabel: 'Linen', text: 'New' };
const overlay = { private_type: 'ImageWithOverlay', ...image({}) };

test.each([
  ['Image', { accessibilityRole: 'image', link: '/shop' }],
  ['ImageWithOverlay', { accessibilityRole: 'image', link: '/shop' }],
  ['ImageGrid', { items: [{ accessibilityRole: 'image', altText: 'Shirt', link: '/shop', source }] }],
  ['Text', { accessibilityLabel: 'Shirt', accessibilityRole: 'button', link: '/shop', text: 'New' }],
  [
    'IconText',
    { contents: { Icon: arrow, Image: { accessibilityLabel: 'Shirt', source }, Text: named }, link: '/shop' },
  ],
  [
    'TitleWithLink',
    { contents: { TextLink: { enabled: true, link: '/shop', accessibilityLabel: 'Shirt' } } },
  ],
  ['FullScreenImageCard', { contents: { Headline: { accessibilityLabel: 'Shirt', text: 'New' } }, story }],
  ['Card', { private_blocks: [{ private_type: 'Text', ...named }, overlay], story }],
])('an %s that opens something is a single link for screen readers', async (private_type, fields) => {
  await renderBlocks([{ private_type, ...image(fields) }]);
  const link = screen.getByRole('link');
  expect(link).toContainElement(screen.getByLabelText('Shirt'));
  // On Android, the button role makes a view focusable, too.
  const isFocusable = ({ props, type }: typeof link) =>
    typeof type === 'string' && (props.accessible || props.role === 'button');
  expect(screen.root.findAll(isFocusable)).toEqual([link]);
});

test('a carousel plays the video of a slide itself', async () => {
  const openModal = jest.fn();
  const video = { source: { src: 'film.mp4' } };
  const block = { private_type: 'ImageWithOverlay', ...image({ video }) };
  const { handleAction } = await renderBlocks([block], { shared: { openModal } });
  fireEvent.press(screen.getByLabelText('Shirt'));
  expect(openModal).toHaveBeenCalledWith(video);
  expect(handleAction).not.toHaveBeenCalled();
});

test('a row of images skips other blocks, and preserves an image’s own width', async () => {
  const items = [
    { private_type: 'Text', text: 'Words' },
    { private_type: 'Image', ...image({ parentWidth: 120 }) },
  ];
  await renderBlocks([{ private_type: 'SideBySideImages', items }]);
  expect(screen.getByLabelText('Shirt')).toBeVisible();
  expect(screen.UNSAFE_getAllByProps({ parentWidth: 120 })).not.toHaveLength(0);
  expect(screen.queryByText('Words')).toBeNull();
});

test('on a page that is a link, screen readers can focus only images with their own link', async () => {
  const items = [{ private_type: 'Text', text: 'Linen' }];
  const image = { private_type: 'ImageWithOverlay', source, textOverlay: { enabled: true, items } };
  const card = { cardActions: { type: 'story' }, isLink: true, story };
  await renderBlocks([image, { ...image, link: '/linen' }], { card });
  const areFocusable = screen.UNSAFE_getAllByType(Pressable).map(({ props }) => props.accessible);
  expect(areFocusable).toEqual([false, true]);
});

test.each<[string, object, boolean, boolean]>([
  ['a story', { story }, true, false],
  ['a story by its action', { story, actions: { type: 'story' } }, true, false],
  ['a web page', { story: { html: { link: '/more' } } }, false, true],
  ['its own action', { story, actions: { type: 'modal', value: 'm' } }, false, true],
  ['nothing', { story, actions: { value: 'm' } }, false, false],
])('a full-screen card opens %s', async (_case, fields, opensStory, runsAction) => {
  jest.useFakeTimers();
  const handleShowStory = jest.fn();
  const { handleAction } = await renderBlocks(
    [{ private_type: 'FullScreenImageCard', contents: { Headline: { text: 'Linen' } }, ...fields }],
    { context: { handleShowStory } },
  );
  fireEvent.press(screen.getByText('Linen'));
  expect(handleShowStory.mock.calls).toEqual(opensStory ? [['p1']] : []);
  expect(handleAction).toHaveBeenCalledTimes(runsAction ? 1 : 0);
  await act(() => jest.runAllTimersAsync());
  expect(screen.getByText('Linen')).toBeVisible();
  jest.useRealTimers();
});

test.each([
  ['by a few points stays closed', 0, 6, [true], 0],
  ['up a short distance stays closed', 3, 40, [false, true], 0],
  ['up opens', 0, 60, [false, true], 1],
  ['sideways lets the pages scroll', 30, 10, [true], 0],
])('a card that is swiped %s', async (_case, across, up, scrolling, swipes) => {
  const onSwipe = jest.fn();
  const setScrollEnabled = jest.fn();
  await render(
    <GestureHandler onSwipe={onSwipe} setScrollEnabled={setScrollEnabled}>
      <Text>Card</Text>
    </GestureHandler>,
  );
  const { props } = screen.UNSAFE_getByProps({ collapsable: false });
  const at = (pageX: number, pageY: number) => ({ nativeEvent: { pageX, pageY } });
  props.onStartShouldSetResponderCapture(at(100, 500));
  props.onResponderMove(at(100 + across, 500 - up));
  props.onResponderMove(at(100 + across, 500 - up));
  props.onResponderRelease(at(100 + across, 500 - up));
  expect(setScrollEnabled.mock.calls.flat()).toEqual(scrolling);
  expect(onSwipe).toHaveBeenCalledTimes(swipes);
});
