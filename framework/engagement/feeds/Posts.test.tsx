import { Video } from '@platform/media/video';
import { recordedCalls } from '@platform/vendors/recordedCalls';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Dimensions, FlatList, StyleSheet } from 'react-native';
import { registerFeedHandlers } from '../feedHandlers';
import type { ContentRecord } from '../records';
import { plausibleService } from '../service/PlausibleService';
import { FeedContext, type RenderFeed } from './FeedContext';
import { PagedList } from './PagedList';
import { Posts } from './Posts';

jest.spyOn(plausibleService, 'trackClickEvent').mockImplementation();
const trackDeepLinkEvent = jest.spyOn(plausibleService, 'trackDeepLinkEvent').mockImplementation();

type Props = ComponentProps<typeof Posts>;

const createContent = (text: string, fields = {}) => ({
  private_blocks: [{ private_type: 'Text', text, ...fields }],
});
const video = (settings = {}) => ({ media: { type: 'video', src: 'https://a/b c.mp4', settings } });

const toPage = (id: string, backgroundContainer: object, fields = {}) => ({
  id,
  containers: { backgroundContainer, middleContainer: createContent(`Page ${id}`) },
  ...fields,
});

const getVideos = () => screen.UNSAFE_getAllByType(Video).map(({ props }) => props);
const isPlaying = () => getVideos().map(({ paused }) => !paused);

const renderFeed: RenderFeed = (feed) => <PagedList {...feed} height={700} />;

async function renderPages(pages: readonly ContentRecord[], props: Partial<Props> = {}) {
  const createUi = (isVisible: boolean) => (
    <FeedContext value={{ isVisible, renderFeed }}>
      <Posts {...props} content={{ private_type: 'stacked-feed', private_blocks: pages }} />
    </FeedContext>
  );
  await render(createUi(true));
  return (isVisible: boolean) => screen.rerender(createUi(isVisible));
}

test('plays the video of the visible page until the shopper pauses it or leaves the feed', async () => {
  const show = await renderPages([toPage('1', video())]);
  expect(getVideos()).toMatchObject([{ source: { uri: 'https://a/b%20c.mp4' }, resizeMode: 'cover' }]);
  expect(isPlaying()).toEqual([true]);
  await fireEvent.press(screen.getByText('Page 1'));
  expect(isPlaying()).toEqual([false]);
  await fireEvent.press(screen.getByText('Page 1'));
  await show(false);
  expect(isPlaying()).toEqual([false]);
  await show(true);
  expect(isPlaying()).toEqual([true]);

  await act(async () => getVideos()[0]?.onProgress({ currentTime: 3, duration: 12 }));
  expect(screen.getByTestId('film-progress')).toHaveStyle({ width: '25%' });
});

test('shows a gradient behind large text on a low screen, and does not scale headlines', async () => {
  const bottomContainer = createContent('Linen', { textStyle: { fontSize: 38 } });
  const backgroundContainer = { style: { backgroundColor: '#123' } };
  const window = Dimensions.get('window');
  Dimensions.set({ window: { ...window, fontScale: 1.3, height: 640 } });
  await renderPages([{ id: '1', containers: { backgroundContainer, bottomContainer } }]);
  expect(screen.getByTestId('shade')).toBeOnTheScreen();
  expect(screen.getByText('Linen')).toHaveProp('allowFontScaling', false);
  await act(async () => Dimensions.set({ window }));
  expect(screen.queryByTestId('shade')).toBeNull();
});

test('the video of a page plays only while the page is visible', async () => {
  await renderPages([toPage('1', video()), toPage('2', {})]);
  const { onViewableItemsChanged } = screen.UNSAFE_getByType(FlatList).props;
  await act(() => onViewableItemsChanged({ viewableItems: [{ index: 1 }] }));
  expect(isPlaying()).toEqual([false]);
  await act(() => onViewableItemsChanged({ viewableItems: [{ index: 0 }] }));
  expect(isPlaying()).toEqual([true]);
});

test('does not start a video without autoplay', async () => {
  await renderPages([toPage('1', video({ autoPlay: false, showProgressBar: null }))]);
  expect(isPlaying()).toEqual([false]);
  await fireEvent.press(screen.getByText('Page 1'));
  expect(isPlaying()).toEqual([true]);
});

test('a press on a page opens its story and pauses its video', async () => {
  const handleShowStory = jest.fn();
  const story = { private_type: 'story' };
  const page = toPage('1', video(), { name: 'One', story, actions: { type: 'story', tag: 't' } });
  await renderPages([page], { handleShowStory });
  // The page as a whole, and the strip that pauses its video.
  expect(screen.getAllByRole('link')).toHaveLength(1);
  expect(screen.getAllByRole('button')).toHaveLength(1);
  await fireEvent.press(screen.getByText('Page 1'));
  expect(handleShowStory).toHaveBeenCalledWith('1');
  expect(isPlaying()).toEqual([false]);
});

const press = async (action: object, props: Partial<Props> = {}, times = 1) => {
  recordedCalls.length = 0;
  const block = { private_type: 'CTA', text: 'Go', actions: action };
  await render(<Posts {...props} content={{ private_blocks: [block] }} />);
  for (let pressed = 0; pressed < times; pressed += 1) await fireEvent.press(screen.getByText('Go'));
};

test('two quick presses open a link once', async () => {
  const handleDeeplink = jest.fn();
  await press({ type: 'deep-link', value: '/shop', tag: 't' }, { handleDeeplink, id: '1', name: 'One' }, 2);
  expect(handleDeeplink.mock.calls).toEqual([['/shop']]);
  expect(trackDeepLinkEvent.mock.calls).toEqual([
    [expect.objectContaining({ postId: '1', postTitle: 'One', url: '/shop', feedType: 'scrollable-feed' })],
  ]);
});

test.each([
  [{ subject: 'My order', body: 'Dear shop' }, '?subject=My%20order&body=Dear%20shop'],
  [{ body: 'Dear shop' }, '?body=Dear%20shop'],
  [{}, ''],
  [{ subject: 'A&bcc=x@y.test#?' }, '?subject=A%26bcc%3Dx%40y.test%23%3F'],
  [{ body: 'One%0ATwo 100%' }, '?body=One%0ATwo%20100%25'],
])('the URL of an email with %j ends in "%s"', async (fields, rest) => {
  Object.assign(globalThis, { open() {} });
  await press({ type: 'email', value: 'a@b.test', ...fields });
  expect(recordedCalls).toMatchObject([{ call: 'openUrl', args: [`mailto:a@b.test${rest}`] }]);
});

test('a story can show its parts one at a time, and ends after the last one', async () => {
  const handleBackPress = jest.fn();
  const tabbedItems = [createContent('First'), { private_type: 'Text', text: 'Second' }];
  await render(<Posts handleBackPress={handleBackPress} content={{ tabbedItems }} />);
  await fireEvent.press(screen.getByText('First'));
  expect(screen.queryByText('First')).toBeNull();
  expect(handleBackPress).not.toHaveBeenCalled();
  await fireEvent.press(screen.getByText('Second'));
  expect(handleBackPress).toHaveBeenCalledTimes(1);
});

test('a press on an image shows the next part of a story, and a press on its link opens the link', async () => {
  const [handleBackPress, handleDeeplink] = [jest.fn(), jest.fn()];
  const image = { private_type: 'Image', source: { uri: 'https://a/a.png' } };
  const tabbedItems = [
    {
      private_blocks: [
        { ...image, altText: 'Linked', link: '/shop' },
        { ...image, altText: 'First' },
      ],
    },
    { private_blocks: [{ ...image, private_type: 'ImageWithOverlay', altText: 'Second' }] },
  ];
  await render(
    <Posts handleBackPress={handleBackPress} handleDeeplink={handleDeeplink} content={{ tabbedItems }} />,
  );
  await fireEvent.press(screen.getByLabelText('Linked'));
  expect(handleDeeplink).toHaveBeenCalledTimes(1);
  await fireEvent.press(screen.getByLabelText('First'));
  expect(screen.queryByLabelText('First')).toBeNull();
  await fireEvent.press(screen.getByLabelText('Second'));
  expect(handleBackPress).toHaveBeenCalledTimes(1);
});

const clip = { source: { src: 'https://a/a.mp4' }, autoPlay: true };

test.each([
  ['card', { private_type: 'Card', ...createContent('Linen') }],
  ['icon with a text', { private_type: 'IconText', contents: { Text: { text: 'Linen' } } }],
  ['card with a video', { private_type: 'VideoCard', contents: { Video: clip, Text: { text: 'Linen' } } }],
])('a press on a %s that opens nothing shows the next part of a story', async (_case, part) => {
  const content = { tabbedItems: [{ private_blocks: [part] }, createContent('Second')] };
  await render(<Posts content={content} />);
  await fireEvent.press(screen.getByText('Linen'));
  expect(screen.getByText('Second')).toBeVisible();
});

test('a press on a video that fills a part of a story is handled by the story', async () => {
  const content = {
    tabbedItems: [{ private_blocks: [{ private_type: 'Video', ...clip }] }, createContent('Second')],
  };
  await render(<Posts content={content} />);
  expect(screen.queryByRole('button', { name: 'Pause' })).toBeNull();
});

const scrollTo = (y: number) =>
  fireEvent.scroll(screen.getByText('Long'), {
    nativeEvent: {
      contentOffset: { x: 0, y },
      contentSize: { height: 2000, width: 390 },
      layoutMeasurement: { height: 700, width: 390 },
    },
  });

test.each([
  ['by default', {}, 125, 0.5],
  ['between the given positions', { startFadePosition: '100', endFadePosition: 200 }, 125, 0.25],
  ['with invalid positions', { startFadePosition: 300, endFadePosition: 'x' }, 400, 1],
])('the gradient at the top of a story fades in on scroll, %s', async (_case, positions, y, opacity) => {
  const content = { ...createContent('Long'), storyGradient: { enabled: true, ...positions } };
  await render(<Posts backButton content={content as Props['content']} />);
  expect(screen.getByTestId('light-edge')).toHaveStyle({ opacity: 0 });
  await scrollTo(y);
  expect(screen.getByTestId('light-edge')).toHaveStyle({ opacity });
});

test('over an image, the second to fourth text of a story fade in, with their links and subtitles', async () => {
  const handleDeeplink = jest.fn();
  const fields = { link: '/shop', subtitle: { text: 'Below' } };
  const texts = ['1', '2', '3', '4', '5'].map((text) => ({ private_type: 'Text', text, ...fields }));
  const content = { fullScreenCardImage: { uri: 'a.png' }, private_blocks: texts };
  await render(<Posts handleDeeplink={handleDeeplink} content={content} />);
  const isFading = (text: string) => StyleSheet.flatten(screen.getByText(text).props.style).opacity === 0;
  expect(texts.map(({ text }) => isFading(text))).toEqual([false, true, true, true, false]);
  expect(screen.getAllByText('Below')).toHaveLength(5);
  await fireEvent.press(screen.getByText('2'));
  expect(handleDeeplink).toHaveBeenCalledWith('/shop');
});

test('over an image, a white strip slides in behind the second and third block, and the others are on white', async () => {
  const texts = ['1', '2', '3', '4'].map((text) => ({ private_type: 'Text', text }));
  const content = { fullScreenCardImage: { uri: 'a.png' }, private_blocks: texts };
  await render(<Posts content={content} />);
  const getBackgrounds = (text: string) => {
    const backgrounds = [];
    for (let view = screen.getByText(text).parent; view && backgrounds.length < 10; view = view.parent)
      backgrounds.push(StyleSheet.flatten(view.props.style)?.backgroundColor);
    return backgrounds;
  };
  expect(screen.getAllByTestId('strip')).toHaveLength(2);
  expect(['1', '2', '3', '4'].map((text) => getBackgrounds(text).includes('#fff'))).toEqual([
    false,
    false,
    false,
    true,
  ]);
});

test('posts are shown in the language of the app', async () => {
  registerFeedHandlers({ getLanguage: () => 'ja' });
  const linen = { private_type: 'Text', text: 'Linen', localization: [{ language: 'ja', value: 'リネン' }] };
  await render(<Posts content={{ private_blocks: [linen] }} />);
  expect(screen.getByText('リネン')).toBeVisible();
});
