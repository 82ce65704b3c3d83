import { File, Paths } from 'expo-file-system';
import { getThumbnailAsync } from 'expo-video-thumbnails';
import { getVideoStill } from './videoStill';

jest.mock('expo-video-thumbnails', () => ({ getThumbnailAsync: jest.fn() }));

test('a film has one still, which the next start finds', async () => {
  const make = jest.mocked(getThumbnailAsync).mockImplementation(async (address) => {
    const { uri } = new File(Paths.cache, `made-${make.mock.calls.length}`);
    new File(uri).write(address);
    return { height: 1, uri, width: 1 };
  });
  const films = ['https://cdn.test/coat.mp4', 'https://cdn.test/boots.mp4', 'https://cdn.test/coat.mp4'];
  const stills: string[] = [];
  for (const film of films) stills.push(await getVideoStill(film));
  expect(stills.map((still) => new File(still).textSync())).toEqual(films);
  expect(make).toHaveBeenCalledTimes(2);
});
