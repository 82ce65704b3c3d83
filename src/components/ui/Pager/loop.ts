/** Returns a position in a loop of pages, counted from the first: from 0 up to `length`, which is the first again. */
export function wrapPosition(position: number, length: number): number {
  'worklet';
  return length > 0 ? ((position % length) + length) % length : 0;
}

/** Returns the distance of a page from the position of the loop, in pages; negative to the left. */
export function getPageOffset(page: number, position: number, length: number): number {
  'worklet';
  return wrapPosition(page - position + length / 2, length) - length / 2;
}
