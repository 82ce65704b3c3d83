import { getHorizontalInsets, toNumber } from '@framework/engagement/render/insets';
import { fieldsOf, type ReadFields, readNumber, readNumberOrText, readText } from '@framework/guards/readers';

type Size = { width: number; height: number };

export const sizingFields = {
  /** In points, or a string in percent of the window. */
  width: readNumberOrText,
  height: readNumberOrText,
  source: fieldsOf({ src: readText, ratio: readNumber }),
};

/** The default ratio of a video: portrait, as for phones. */
const RATIO = 0.71111;

const toPoints = (length: number | string | undefined, total: number): number | undefined =>
  typeof length === 'string' ? (Number.parseFloat(length) * total) / 100 || undefined : length || undefined;

/** Returns the size of a video. Insets reduce its width, but not its height. */
export function getVideoSize(
  { height, source, width }: ReadFields<typeof sizingFields>,
  window: Size,
  ...boxStyles: unknown[]
): Size {
  const fullWidth = toPoints(width, window.width) ?? window.width;
  return {
    height: toPoints(height, window.height) ?? fullWidth / (toNumber(source?.ratio) || RATIO),
    width: fullWidth - getHorizontalInsets(...boxStyles),
  };
}
