import { getWholePictureURI } from '@/theme/imageSizing';

/** The last shown copy of each picture, by the address of the full-size one. */
const copies = new Map<string, string>();
const LIMIT = 1000;

export function noteSeen(uri: string): void {
  const whole = getWholePictureURI(uri);
  copies.delete(whole);
  copies.set(whole, uri);
  const [oldest] = copies.keys();
  if (copies.size > LIMIT && oldest) copies.delete(oldest);
}

/** Finds a copy of the picture in another size that was shown before. */
export function findSeen(uri: string): string | undefined {
  const copy = copies.get(getWholePictureURI(uri));
  return copy === uri ? undefined : copy;
}
