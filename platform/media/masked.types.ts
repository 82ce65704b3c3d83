import type { PropsWithChildren } from 'react';

/** Shows its children only where the mask covers them, and fills its parent. */
export type MaskedProps = PropsWithChildren<{
  /** An SVG document of the parent's size. Its semi-transparent areas make the children semi-transparent. */
  mask: string;
}>;
