import type { PropsWithChildren } from 'react';

/** Where a page begins. Its own settings are for those who build it. */
export const RootComponent = ({ children }: PropsWithChildren) => children;
