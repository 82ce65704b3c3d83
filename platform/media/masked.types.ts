import type { PropsWithChildren } from 'react';

/** Shows its children only where the mask covers them, and fills its parent. */
export type MaskedProps = PropsWithChildren<{
  /** An SVG document in the size of the parent. Semi-transparent parts make the children semi-transparent. */
  drawing: string;
}>;
