import { CryptoDigestAlgorithm, digestStringAsync } from 'expo-crypto';
import { File, Paths } from 'expo-file-system';
import { getThumbnailAsync } from 'expo-video-thumbnails';

/** Gives the still of a video. It is made once, and kept for the next starts until the system needs the room. */
export async function getVideoStill(address: string): Promise<string> {
  const name = await digestStringAsync(CryptoDigestAlgorithm.SHA256, address);
  const still = new File(Paths.cache, `${name}.jpg`);
  if (!still.exists) {
    const { uri } = await getThumbnailAsync(address, { time: 0 });
    await new File(uri).move(still, { overwrite: true });
  }
  return still.uri;
}
