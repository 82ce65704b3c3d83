import type { PropsWithChildren } from 'react';

/** Shows of its children only what a drawing covers, and fills its parent. */
export type MaskedProps = PropsWithChildren<{
  /** SVG text, in the size of the parent. Where the drawing is half transparent, so are the children. */
  drawing: string;
}>;
