/*
 * Checks that a video which has reached its end plays from the start after a pause and a new
 * request to play.
 */
import { act, render } from '@testing-library/react-native';
import { Video } from './video';

/** A stand-in for the system's player, which stays at the end of a video until it is sent back to the start. */
const mockPlayer = {
  duration: 8,
  currentTime: 0,
  isAsked: false,
  // Does nothing until a listener for `playToEnd` takes its place.
  tellEnd: () => {},
  addListener(event: string, listener: () => void) {
    if (event === 'playToEnd') this.tellEnd = listener;
    return { remove() {} };
  },
  play() {
    this.isAsked = true;
  },
  pause() {
    this.isAsked = false;
  },
  replay() {
    this.currentTime = 0;
    this.play();
  },
};
// Jest lets this hoisted factory use an outer variable only because its name begins with `mock`.
jest.mock('expo-video', () => ({ useVideoPlayer: () => mockPlayer, VideoView: () => null }));

/**
 * At the end 8 < 8 is false, so `play` alone isn't enough; after `replay` 0 < 8 holds.
 */
const isPlaying = () => mockPlayer.isAsked && mockPlayer.currentTime < mockPlayer.duration;

test('a video that has ended starts again when it should play', async () => {
  const onEnd = jest.fn();
  const draw = (paused: boolean) => <Video onEnd={onEnd} paused={paused} source={{ uri: 'a.mp4' }} />;
  const { rerender } = render(draw(false));
  expect(isPlaying()).toBe(true);
  mockPlayer.currentTime = mockPlayer.duration;
  act(() => mockPlayer.tellEnd());
  expect(onEnd).toHaveBeenCalledTimes(1);
  for (const paused of [true, false]) rerender(draw(paused));
  expect(isPlaying()).toBe(true);
});
