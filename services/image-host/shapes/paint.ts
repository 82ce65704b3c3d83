import { edgeColor, lightness, mix } from '../draw/tone';

export type Paint = {
  main: string;
  second: string;
  accent: string;
  /** The style's index among those of its shape. Styles differ in their parts, not only in color. */
  styleIndex?: number;
};

/** Selects the variant of a style's part. Parts with 3, 4 and 5 variants give a shape 60 different styles. */
export const chooseVariant = <T>({ styleIndex = 0 }: Paint, first: T, ...others: readonly T[]): T =>
  [first, ...others][styleIndex % (others.length + 1)] ?? first;

/** Returns the color of a style's trim: that of its cloth, a bright one, a slightly different one or a pale one. */
export function getTrimColor(paint: Paint): string {
  const { main, second, accent } = paint;
  const pale = lightness(main) > 0.7 ? mix(main, accent, 0.4) : mix(main, second, 0.7);
  return chooseVariant(paint, main, mix(main, accent, 0.8), edgeColor(main, 0.4), pale);
}
