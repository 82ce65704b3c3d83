/** Of a letter of the index. */
export const LETTER_HEIGHT = 15;

/** The part of the list above the sections. */
export const HEADER = 'header';

/** The letter nearest to a finger on the index. */
export function getLetterIndex(y: number, count: number): number {
  'worklet';
  return Math.max(0, Math.min(Math.round(y / LETTER_HEIGHT), count - 1));
}

/** How far down the list a section begins. */
export function getSectionTop(
  heights: Record<string, number>,
  letters: readonly string[],
  index: number,
): number {
  'worklet';
  return [HEADER, ...letters.slice(0, index)].reduce((top, part) => top + (heights[part] ?? 0), 0);
}
