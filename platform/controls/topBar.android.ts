import type { ReactNode } from 'react';

/** No options: Android's header has its own back button. */
export const fitTopBar = (_renderBack: () => ReactNode) => ({});
