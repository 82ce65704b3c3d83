import { getFullSizeImageURI } from '@/theme/imageSizing';

/** The last loaded copy of each image, by the URL of the full-size one. */
const copies = new Map<string, string>();
const LIMIT = 1000;

export function noteSeen(uri: string): void {
  const whole = getFullSizeImageURI(uri);
  copies.delete(whole);
  copies.set(whole, uri);
  const [oldest] = copies.keys();
  if (copies.size > LIMIT && oldest) copies.delete(oldest);
}

/** Finds a copy of the image in another size that was visible before. */
export function findSeen(uri: string): string | undefined {
  const copy = copies.get(getFullSizeImageURI(uri));
  return copy === uri ? undefined : copy;
}
