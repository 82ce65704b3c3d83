import { getHorizontalInsets, toNumber } from '@framework/engagement/render/insets';

type Length = number | string;
type Size = { width: number; height: number };

export type VideoSizing = {
  /** In points, or as a text in percent of the window. */
  width?: Length;
  height?: Length;
  source?: { ratio?: Length };
};

/** The ratio of a film that tells none: upright, as films for phones are. */
const RATIO = 0.71111;

const getShare = (length: Length | undefined, whole: number): number | undefined =>
  typeof length === 'string' ? (Number.parseFloat(length) * whole) / 100 || undefined : length || undefined;

/** The size of a film. The insets around it make it narrower, but not lower. */
export function getVideoSize(
  { height, source, width }: VideoSizing,
  window: Size,
  ...around: unknown[]
): Size {
  const whole = getShare(width, window.width) ?? window.width;
  return {
    height: getShare(height, window.height) ?? whole / (toNumber(source?.ratio) || RATIO),
    width: whole - getHorizontalInsets(...around),
  };
}
