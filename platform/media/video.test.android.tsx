import { act, render, screen, waitFor } from '@testing-library/react-native';
import { setVideoCacheSizeAsync, useVideoPlayer, VideoView } from 'expo-video';
import { createRef } from 'react';
import { AppState } from 'react-native';
import { CachedImage } from './cachedImage';
import { Video } from './video';
import type { VideoHandle } from './video.types';
import { getVideoThumbnail } from './videoThumbnail';

/** A fake of the system's player, which stays at the end of a video until it is replayed. */
const mockPlayer = {
  duration: 8,
  currentTime: 0,
  isPlayRequested: false,
  keepScreenOnWhilePlaying: true,
  status: 'readyToPlay',
  replaceAsync: jest.fn(async () => undefined),
  emitEnd: () => {},
  emitStatus: (_change: { error: Error }) => {},
  addListener(event: string, listener: () => void) {
    if (event === 'playToEnd') this.emitEnd = listener;
    if (event === 'statusChange') this.emitStatus = listener;
    return { remove() {} };
  },
  play() {
    this.isPlayRequested = true;
  },
  pause() {
    this.isPlayRequested = false;
  },
  replay() {
    this.currentTime = 0;
    this.play();
  },
};
jest.mock('expo-video', () => {
  let settle = () => {};
  const isSettled = new Promise<void>((resolve) => {
    settle = resolve;
  });
  return {
    setVideoCacheSizeAsync: jest.fn(() => isSettled),
    settle,
    useVideoPlayer: jest.fn(() => mockPlayer),
    VideoView: class extends jest.requireActual('react').Component {
      enterFullscreen = async () => this.props.onFullscreenEnter();
      render = () => null;
    },
  };
});
jest.mock('./videoThumbnail', () => ({ getVideoThumbnail: jest.fn(async () => 'still.jpg') }));

const isPlaying = () => mockPlayer.isPlayRequested && mockPlayer.currentTime < mockPlayer.duration;

test('limits the video cache to 200 MB before creating the first player', async () => {
  render(<Video source={{ uri: 'a.mp4' }} />);
  expect(setVideoCacheSizeAsync).toHaveBeenCalledWith(200 * 1024 ** 2);
  expect(isPlaying()).toBe(false);
  await act(async () => jest.requireMock('expo-video').settle());
  expect(isPlaying()).toBe(true);
});

test('replays a video that has ended', async () => {
  const onEnd = jest.fn();
  const createUi = (paused: boolean) => <Video onEnd={onEnd} paused={paused} source={{ uri: 'a.mp4' }} />;
  const { rerender } = render(createUi(false));
  expect(isPlaying()).toBe(true);
  mockPlayer.currentTime = mockPlayer.duration;
  act(() => mockPlayer.emitEnd());
  expect(onEnd).toHaveBeenCalledTimes(1);
  for (const paused of [true, false]) rerender(createUi(paused));
  expect(isPlaying()).toBe(true);
});

test('shows only a thumbnail until the video’s first frame', async () => {
  jest.useFakeTimers();
  jest.mocked(useVideoPlayer).mockClear();
  const createUi = (paused: boolean) => <Video paused={paused} source={{ uri: 'waiting.mp4' }} />;
  const hasThumbnail = () => screen.UNSAFE_queryAllByType(CachedImage).length > 0;
  render(createUi(true));
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect([hasThumbnail(), jest.mocked(useVideoPlayer).mock.calls]).toEqual([true, []]);
  screen.rerender(createUi(false));
  expect([hasThumbnail(), isPlaying()]).toEqual([true, true]);
  act(() => screen.UNSAFE_getByType(VideoView).props.onFirstFrameRender());
  expect(hasThumbnail()).toBe(false);
  jest.useRealTimers();
});

test('loads no thumbnail for a video that plays right away', async () => {
  jest.useFakeTimers();
  jest.mocked(getVideoThumbnail).mockClear();
  const createUi = (paused: boolean) => <Video paused={paused} source={{ uri: 'quick.mp4' }} />;
  render(createUi(true));
  screen.rerender(createUi(false));
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(getVideoThumbnail).not.toHaveBeenCalled();
  jest.useRealTimers();
});

test('enters fullscreen with a video that has not been loaded yet', async () => {
  const video = createRef<VideoHandle>();
  const onFullscreenChange = jest.fn();
  render(<Video onFullscreenChange={onFullscreenChange} paused ref={video} source={{ uri: 'a.mp4' }} />);
  act(() => video.current?.enterFullscreen());
  await waitFor(() => expect(onFullscreenChange.mock.calls).toEqual([[true]]));
});

test('retries a failed video when it should play, and reports errors only then', () => {
  const onError = jest.fn();
  const createUi = (paused: boolean) => <Video onError={onError} paused={paused} source={{ uri: 'a.mp4' }} />;
  const { rerender } = render(createUi(false));
  rerender(createUi(true));
  mockPlayer.status = 'error';
  mockPlayer.emitStatus({ error: new Error('offline') });
  expect(onError).not.toHaveBeenCalled();
  rerender(createUi(false));
  expect(mockPlayer.replaceAsync).toHaveBeenCalledTimes(1);
  mockPlayer.emitStatus({ error: new Error('offline') });
  expect(onError).toHaveBeenCalledTimes(1);
  mockPlayer.status = 'readyToPlay';
});

test('a video resumes when the shopper comes back from another app', () => {
  render(<Video source={{ uri: 'a.mp4' }} />);
  mockPlayer.pause();
  for (const [, listener] of jest.mocked(AppState.addEventListener).mock.calls) listener('active');
  expect(isPlaying()).toBe(true);
});

test.each([
  ['a video plays', true, {}],
  ['a video is paused', false, { paused: true }],
  ['a muted loop plays', false, { muted: true, repeat: true }],
])('while %s, the screen stays on: %s', (_case, isOn, props) => {
  const { rerender } = render(<Video source={{ uri: 'a.mp4' }} />);
  rerender(<Video source={{ uri: 'a.mp4' }} {...props} />);
  expect(mockPlayer.keepScreenOnWhilePlaying).toBe(isOn);
});
