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
