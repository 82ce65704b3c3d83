import type { PropsWithChildren } from 'react';

/** The root of a published page. Its props matter only to those who build the page. */
export const RootComponent = ({ children }: PropsWithChildren) => children;
