/** The height of a letter in the index. */
export const LETTER_HEIGHT = 15;

/** The key of the list's header among the heights. */
export const HEADER_KEY = 'header';

/** Returns the index of the letter that is nearest to the finger. */
export function getLetterIndex(y: number, count: number): number {
  'worklet';
  return Math.max(0, Math.min(Math.round(y / LETTER_HEIGHT), count - 1));
}

/** Returns the distance from the list's top to a section. */
export function getSectionTop(
  heights: Record<string, number>,
  letters: readonly string[],
  index: number,
): number {
  'worklet';
  return [HEADER_KEY, ...letters.slice(0, index)].reduce((top, key) => top + (heights[key] ?? 0), 0);
}
