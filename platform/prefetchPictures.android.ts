import { Image } from 'expo-image';

export async function prefetchPictures(addresses: readonly string[]): Promise<void> {
  await Image.prefetch([...addresses]);
}
