import type { ReactNode } from 'react';

/** Returns no options: Android's header has its own back button. */
export const getHeaderOptions = (_renderBack: () => ReactNode) => ({});
