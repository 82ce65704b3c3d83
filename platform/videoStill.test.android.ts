/*
 * Checks that `getVideoStill` keeps a finished still but not a failed attempt.
 */
import { getThumbnailAsync } from 'expo-video-thumbnails';
import { getVideoStill } from './videoStill';

jest.mock('expo-video-thumbnails', () => ({ getThumbnailAsync: jest.fn() }));

test('a still is made once, and again after a failure', async () => {
  const make = jest.mocked(getThumbnailAsync);
  make.mockRejectedValueOnce(new Error('offline')).mockResolvedValue({ uri: 'a.jpg', width: 1, height: 1 });
  await expect(getVideoStill('a.mp4')).rejects.toThrow('offline');
  for (let turn = 0; turn < 2; turn += 1) expect(await getVideoStill('a.mp4')).toBe('a.jpg');
  // One call failed and one succeeded; the second turn of the loop got the kept promise.
  expect(make).toHaveBeenCalledTimes(2);
});
