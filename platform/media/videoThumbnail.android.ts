import { CryptoDigestAlgorithm, digestStringAsync } from 'expo-crypto';
import { File, Paths } from 'expo-file-system';
import { getThumbnailAsync } from 'expo-video-thumbnails';

/** Returns a video's thumbnail. It is created once, and cached until the system needs the space. */
export async function getVideoThumbnail(url: string): Promise<string> {
  const name = await digestStringAsync(CryptoDigestAlgorithm.SHA256, url);
  const thumbnail = new File(Paths.cache, `${name}.jpg`);
  if (!thumbnail.exists) {
    const { uri } = await getThumbnailAsync(url, { time: 0 });
    await new File(uri).move(thumbnail, { overwrite: true });
  }
  return thumbnail.uri;
}
