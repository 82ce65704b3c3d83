import { getThumbnailAsync } from 'expo-video-thumbnails';

/** The stills by the addresses of their videos. Each is loaded and written to a file of its own, so it is made once. */
const stills = new Map<string, Promise<string>>();

async function makeStill(address: string): Promise<string> {
  try {
    return (await getThumbnailAsync(address, { time: 0 })).uri;
  } catch (error) {
    stills.delete(address);
    throw error;
  }
}

export function getVideoStill(address: string): Promise<string> {
  const still = stills.get(address) ?? makeStill(address);
  stills.set(address, still);
  return still;
}
