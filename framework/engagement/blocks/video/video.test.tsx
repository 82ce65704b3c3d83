import '@framework/engagement/blocks/registerBlocks';
import { renderBlocks } from '@framework/engagement/blocks/testing';
import { InViewContext } from '@framework/ui-kit/state/InViewContext';
import { WebPage } from '@framework/web-page/WebPage';
import * as onScreen from '@platform/layout/onScreen';
import { Video as Player } from '@platform/media/video';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { getVideoSize, VideoBlock } from './VideoBlock';
import { VideoCarousel } from './VideoCarousel';
import { findVideoSource } from './videoUrl';

// Component tests have no window to show a web page in.
jest.mock('@framework/web-page/WebPage', () => ({ WebPage: () => null }));

test.each([
  ['youtube://abc123', { page: 'https://www.youtube.com/embed/abc123?enablejsapi=1' }],
  ['vimeo://123', { page: 'https://player.vimeo.com/video/123' }],
  ['facebook://456', { page: 'https://www.facebook.com/video/embed?video_id=456' }],
  ['https://a.test/my clip.mp4', { file: 'https://a.test/my%20clip.mp4' }],
  ['javascript://a.test', undefined],
  ['constructor://1', undefined],
  ['clip.mp4', undefined],
])('%s is played by %j', (url, video) => expect(findVideoSource(url)).toEqual(video));

const window = { width: 400, height: 800 };
const sides = { paddingLeft: 10, paddingRight: 10 };

test.each([
  ['its ratio', { width: 300, source: { ratio: 1.5 } }, { width: 280, height: 200 }],
  ['percentages of the window', { width: '50%', height: '25' }, { width: 180, height: 200 }],
  ['the window', { width: 'wide', height: 100 }, { width: 380, height: 100 }],
])('a video has the size given by %s', (_case, sizing, size) => {
  expect(getVideoSize(VideoBlock.read(sizing) ?? {}, window, sides, undefined)).toEqual(size);
});

const Video = { autoPlay: true, source: { src: 'https://a.test/a.mp4' } };

test('a third-party player has the permissions set by its editors, and is reloaded by a press', async () => {
  const permissions = { allowFullscreenVideo: false, thirdPartyCookiesEnabled: 'false' };
  await renderBlocks([{ private_type: 'Video', source: { src: 'youtube://abc123' }, ...permissions }]);
  const { failure: Failure, ...page } = screen.UNSAFE_getByType(WebPage).props;
  expect(page).toMatchObject({ allowFullscreenVideo: false, thirdPartyCookiesEnabled: false });
  const retry = jest.fn();
  render(<Failure retry={retry} />);
  fireEvent.press(screen.getByRole('button', { name: 'Play' }));
  expect(retry).toHaveBeenCalled();
});

test('a press pauses a video, and resumes it', async () => {
  await renderBlocks([{ private_type: 'Video', ...Video }]);
  fireEvent.press(screen.getByRole('button', { name: 'Pause' }));
  fireEvent.press(screen.getByRole('button', { name: 'Play' }));
  expect(screen.getByRole('button', { name: 'Pause' })).toBeVisible();
});

test('a video that failed to load off-screen plays automatically once it is visible', async () => {
  jest.spyOn(onScreen, 'watchOnScreen').mockReturnValueOnce(() => {});
  await renderBlocks([{ private_type: 'Video', ...Video }]);
  act(() => screen.UNSAFE_getByProps({ playsInline: true }).props.onError({ currentTarget: {} }));
  expect(screen.getByRole('button', { name: 'Pause' })).toBeVisible();
});

test('passes presses on an autoplaying video to its card until the video has ended', async () => {
  const actions = { type: 'deep-link', value: '/shop' };
  const contents = { Video, Text: { text: 'Lanterns' } };
  const { handleAction } = await renderBlocks([{ private_type: 'VideoCard', actions, contents }]);
  expect(screen.queryByRole('button', { name: 'Pause' })).toBeNull();
  fireEvent.press(screen.getByText('Lanterns'));
  expect(handleAction).toHaveBeenCalledWith(expect.objectContaining(actions));
  await act(async () => screen.UNSAFE_getByType(Player).props.onEnd());
  fireEvent.press(screen.getByRole('button', { name: 'Play' }));
  expect(screen.queryByRole('button', { name: 'Play' })).toBeNull();
  expect(handleAction).toHaveBeenCalledTimes(1);
});

test('a full-screen video closes when a link opens another screen', async () => {
  const textBlocks = [{ private_type: 'Text', text: 'Linen' }];
  const slide = { private_type: 'Text', textBelowImage: { enabled: true, items: textBlocks }, video: Video };
  const createUi = (isInView: boolean) => (
    <InViewContext value={isInView}>
      <VideoCarousel items={[slide]} />
    </InViewContext>
  );
  await render(createUi(true));
  fireEvent.press(screen.getByText('Linen'));
  expect(screen.getByRole('button', { name: 'Close' })).toBeVisible();
  await screen.rerender(createUi(false));
  expect(screen.queryByRole('button', { name: 'Close' })).toBeNull();
});
