import { getThumbnailAsync } from 'expo-video-thumbnails';

export async function getVideoStill(address: string): Promise<string> {
  return (await getThumbnailAsync(address, { time: 0 })).uri;
}
