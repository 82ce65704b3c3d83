/*
 * Renders MediaComponent for images, videos and unusable URLs, and checks which elements come out
 * and with what props. The thumbnail maker is a mock that all tests share, so its recorded calls
 * can carry over from one test to the next. Finished thumbnails outlive a component as well, which
 * is why the last test has a video URL of its own.
 */
import { InViewContext } from '@framework/ui-kit/state/InViewContext';
import { CachedImage } from '@platform/media/cachedImage';
import { Video } from '@platform/media/video';
import { getVideoThumbnail } from '@platform/media/videoThumbnail';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Image } from 'react-native';
import { MediaComponent } from './MediaComponent';

// Thumbnails need a browser's canvas.
jest.mock('@platform/media/videoThumbnail', () => ({ getVideoThumbnail: jest.fn() }));

const IMAGE = 'https://images.corla.test/coat.png';
const VIDEO = 'https://images.corla.test/coat.MP4';
const placeholder = { uri: 'placeholder' };

/**
 * Lists the sources of cached images first, then those of plain ones such as the placeholder.
 */
const getImages = () =>
  [...screen.UNSAFE_queryAllByType(CachedImage), ...screen.UNSAFE_queryAllByType(Image)].map(
    ({ props }) => props.source,
  );
/**
 * Looks for a mounted player and not at its `paused` prop, because a paused MediaComponent renders
 * no player at all.
 */
const isPlaying = () => screen.UNSAFE_queryAllByType(Video).length > 0;

/**
 * The test ID travels in `imageProps`, so it marks the loaded image but never the placeholder.
 */
const renderMedia = (props: ComponentProps<typeof MediaComponent>) =>
  render(<MediaComponent imageProps={{ testID: 'picture' }} {...props} />);

/**
 * The size is nested as in React Native's own load event.
 */
const load = (width: number, height: number) =>
  fireEvent(screen.getByTestId('picture'), 'load', { nativeEvent: { source: { height, width } } });

// The image loads at 300 by 100. With only a height in the style, the ratio becomes 300 / 100 = 3;
// with both sides set, even across an array of styles, no ratio may be applied.
test.each<[string, ComponentProps<typeof MediaComponent>['style'], number | undefined]>([
  ['its own proportions', { height: 50 }, 3],
  ['the width and height of its style', [{ width: '100%' }, { height: 50 }], undefined],
])('an image is invisible until it has loaded, then has %s', async (_name, style, ratio) => {
  await renderMedia({ style, url: IMAGE });
  expect(screen.getByTestId('picture')).toHaveStyle({ opacity: 0 });
  await load(300, 100);
  expect(screen.getByTestId('picture')).toHaveStyle({ aspectRatio: ratio, opacity: undefined });
});

// Covers a missing URL, one without a scheme and one with a file scheme. Without a placeholder an
// empty view remains, hence no images.
test.each([undefined, 'images.corla.test/coat.png', 'file:///coat.png'])(
  'the URL %s results in the placeholder, or nothing without one',
  async (url) => {
    await renderMedia({ placeholderSource: placeholder, url });
    expect(getImages()).toEqual([placeholder]);
    await screen.rerender(<MediaComponent url={url} />);
    expect(getImages()).toEqual([]);
  },
);

test('a video plays until it is paused, and is then replaced by a thumbnail when there is one', async () => {
  // The promise runs its executor at once, so `respond` already is the real resolver before
  // anything renders.
  let respond = (_path: string) => {};
  jest.mocked(getVideoThumbnail).mockReturnValue(new Promise((resolve) => (respond = resolve)));
  await renderMedia({ url: VIDEO });
  expect(isPlaying()).toBe(true);
  expect(getVideoThumbnail).not.toHaveBeenCalled();
  await screen.rerender(<MediaComponent paused url={VIDEO} />);
  expect(isPlaying()).toBe(false);
  // The thumbnail is still pending here, so neither player nor image is shown.
  expect(getImages()).toEqual([]);
  // The async `act` lets the promise's callbacks and the state update they cause finish before the
  // next check.
  await act(async () => respond('still.jpg'));
  expect(getImages()).toEqual([{ uri: 'still.jpg' }]);
});

test('a video under another screen pauses', async () => {
  const renderIn = (isInView: boolean) => (
    <InViewContext value={isInView}>
      <MediaComponent url={VIDEO} />
    </InViewContext>
  );
  // Throws if the player is gone, so this also proves that leaving the view pauses the video
  // without unmounting it, unlike the `paused` prop.
  const isPaused = () => screen.UNSAFE_getByType(Video).props.paused;
  await render(renderIn(true));
  expect(isPaused()).toBe(false);
  await screen.rerender(renderIn(false));
  expect(isPaused()).toBe(true);
});

test('a thumbnail is created only once, unless that fails or never ends', async () => {
  const consoleWarn = jest.spyOn(console, 'warn').mockImplementation(() => undefined);
  const failure = new Error('Not readable');
  // Clears the calls recorded by earlier tests, which would otherwise count towards the three
  // expected below.
  const mockThumbnail = jest.mocked(getVideoThumbnail).mockClear();
  // The first attempt fails, the second never settles, and later ones get the default set on the
  // next line.
  mockThumbnail.mockRejectedValueOnce(failure).mockReturnValueOnce(new Promise(() => {}));
  mockThumbnail.mockResolvedValue('still.jpg');
  const imageCounts: unknown[] = [];
  for (let attempt = 0; attempt < 4; attempt += 1) {
    renderMedia({ paused: true, url: 'https://images.corla.test/boots.mp4' });
    await act(async () => undefined);
    imageCounts.push(getImages().length);
    // Unmounting drops the component's state, so a thumbnail in the next round has to be requested
    // again or come from what was kept outside it.
    screen.unmount();
  }
  expect(imageCounts).toEqual([0, 0, 1, 1]);
  // Four attempts make three calls: the first two leave nothing to reuse, the third succeeds, and
  // the fourth reuses its result.
  expect(mockThumbnail).toHaveBeenCalledTimes(3);
  expect(consoleWarn).toHaveBeenCalledWith(failure);
  consoleWarn.mockRestore();
});
