import type { PropsWithChildren } from 'react';

/** The root of a published page. Only the page editor uses its props. */
export const RootComponent = ({ children }: PropsWithChildren) => children;
