import type { PropsWithChildren } from 'react';

/** Shows its children only where the mask covers them, and fills its parent. */
export type MaskedProps = PropsWithChildren<{
  /** An SVG text in the size of the parent. Half-transparent parts make the children half transparent. */
  drawing: string;
}>;
