import { getFullSizeImageURI } from '@/theme/imageSizing';

/** The last loaded copy of each image, by the URL of the full-size one. */
const copies = new Map<string, string>();
const MAX_COPIES = 1000;

export function recordLoadedImage(uri: string): void {
  const fullSizeUri = getFullSizeImageURI(uri);
  copies.delete(fullSizeUri);
  copies.set(fullSizeUri, uri);
  const [oldest] = copies.keys();
  if (copies.size > MAX_COPIES && oldest) copies.delete(oldest);
}

/** Returns the URL of a copy in another size that was loaded before. */
export function findLoadedCopy(uri: string): string | undefined {
  const copy = copies.get(getFullSizeImageURI(uri));
  return copy === uri ? undefined : copy;
}
