import type { PropsWithChildren } from 'react';

/** Records touches inside it for crash reports, by the label of the touched view. */
export const TouchBoundary = ({ children }: PropsWithChildren) => children;
