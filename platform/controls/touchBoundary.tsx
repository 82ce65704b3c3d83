import type { PropsWithChildren } from 'react';

/** Adds touches inside it to crash reports, by the label of the touched view. */
export const TouchEventBoundary = ({ children }: PropsWithChildren) => children;
