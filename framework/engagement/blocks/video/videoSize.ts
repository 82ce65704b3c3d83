import { getHorizontalInsets, toNumber } from '@framework/engagement/render/insets';
import { fieldsOf, number, numberOrText, type ReadFields, text } from '@framework/guards/readers';

type Size = { width: number; height: number };

export const sizingFields = {
  /** In points, or as a text in percent of the window. */
  width: numberOrText,
  height: numberOrText,
  source: fieldsOf({ src: text, ratio: number }),
};

/** The ratio of a video that tells none: upright, as videos for phones are. */
const RATIO = 0.71111;

const getShare = (length: number | string | undefined, whole: number): number | undefined =>
  typeof length === 'string' ? (Number.parseFloat(length) * whole) / 100 || undefined : length || undefined;

/** The size of a video. The insets around it make it narrower, but not lower. */
export function getVideoSize(
  { height, source, width }: ReadFields<typeof sizingFields>,
  window: Size,
  ...around: unknown[]
): Size {
  const whole = getShare(width, window.width) ?? window.width;
  return {
    height: getShare(height, window.height) ?? whole / (toNumber(source?.ratio) || RATIO),
    width: whole - getHorizontalInsets(...around),
  };
}
