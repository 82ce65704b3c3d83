/** The colours of one thing: its own, the one beside it, and a touch of a third. */
export type Paint = {
  main: string;
  second: string;
  accent: string;
  /** Which of its shape's styles it is, from 0: each is made in a way of its own, whatever its colour. */
  make?: number;
};

/** How a style has one of its parts. With 3, 4 and 5 ways for its parts, a shape gives 60 styles that all differ. */
export const choose = <T>({ make = 0 }: Paint, first: T, ...others: readonly T[]): T =>
  [first, ...others][make % (others.length + 1)] ?? first;
