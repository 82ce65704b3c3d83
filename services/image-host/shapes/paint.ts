/** The colors of one product: its main color, a second one and an accent. */
export type Paint = {
  main: string;
  second: string;
  accent: string;
  /** The number of the style among those of its shape, from 0. Each style differs in its parts, whatever its color. */
  make?: number;
};

/** Chooses how a style's part looks. Parts with 3, 4 and 5 variants give a shape 60 different styles. */
export const choose = <T>({ make = 0 }: Paint, first: T, ...others: readonly T[]): T =>
  [first, ...others][make % (others.length + 1)] ?? first;
