import { File, Paths } from 'expo-file-system';
import { getThumbnailAsync } from 'expo-video-thumbnails';
import { getVideoThumbnail } from './videoThumbnail';

jest.mock('expo-video-thumbnails', () => ({ getThumbnailAsync: jest.fn() }));

test('creates the thumbnail of each video only once', async () => {
  const createThumbnail = jest.mocked(getThumbnailAsync).mockImplementation(async (url) => {
    const { uri } = new File(Paths.cache, `made-${createThumbnail.mock.calls.length}`);
    new File(uri).write(url);
    return { height: 1, uri, width: 1 };
  });
  const videos = ['https://cdn.test/coat.mp4', 'https://cdn.test/boots.mp4', 'https://cdn.test/coat.mp4'];
  const thumbnails: string[] = [];
  for (const video of videos) thumbnails.push(await getVideoThumbnail(video));
  expect(thumbnails.map((thumbnail) => new File(thumbnail).textSync())).toEqual(videos);
  expect(createThumbnail).toHaveBeenCalledTimes(2);
});
