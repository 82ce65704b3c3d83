import { getWholePictureURI } from '@/theme/imageSizing';

/** The last copy that was shown of each picture, by the address of the whole one. */
const copies = new Map<string, string>();
const LIMIT = 1000;

export function noteSeen(uri: string): void {
  const whole = getWholePictureURI(uri);
  copies.delete(whole);
  copies.set(whole, uri);
  const [oldest] = copies.keys();
  if (copies.size > LIMIT && oldest) copies.delete(oldest);
}

/** Another copy of the same picture that the device has already. */
export function findSeen(uri: string): string | undefined {
  const copy = copies.get(getWholePictureURI(uri));
  return copy === uri ? undefined : copy;
}
