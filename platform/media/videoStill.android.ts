import { getThumbnailAsync } from 'expo-video-thumbnails';

export const getVideoStill = async (address: string): Promise<string> =>
  (await getThumbnailAsync(address, { time: 0 })).uri;
