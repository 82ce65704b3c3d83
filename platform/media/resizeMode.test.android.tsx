/*
 * Renders an image and a video in each resize mode and compares the `contentFit` that reaches the
 * two native packages, which are replaced by empty components.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Image } from 'expo-image';
import { VideoView } from 'expo-video';
import { CachedImage } from './cachedImage';
import type { ResizeMode } from './resizeMode';
import { Video } from './video';

jest.mock('expo-image', () => ({ Image: () => null }));
jest.mock('expo-video', () => ({
  setVideoCacheSizeAsync: async () => {},
  // Listeners need a `remove`, since the video's effects call it when they clean up.
  useVideoPlayer: () => ({ addListener: () => ({ remove() {} }), play() {} }),
  VideoView: () => null,
}));

// Only "center" differs between the two: "scale-down" leaves a small image at its size, while
// "contain" enlarges a small video to fit.
test.each<[ResizeMode, string, string]>([
  ['center', 'scale-down', 'contain'],
  ['contain', 'contain', 'contain'],
  ['cover', 'cover', 'cover'],
  ['stretch', 'fill', 'fill'],
])(
  'images and videos fill their views as the resize mode "%s" defines',
  async (resizeMode, imageFit, videoFit) => {
    render(
      <>
        <CachedImage resizeMode={resizeMode} />
        <Video resizeMode={resizeMode} source={{ uri: 'a.mp4' }} />
      </>,
    );
    expect(screen.UNSAFE_getByType(Image).props.contentFit).toBe(imageFit);
    // The first player waits for its cache.
    await act(async () => {});
    expect(screen.UNSAFE_getByType(VideoView).props.contentFit).toBe(videoFit);
  },
);
