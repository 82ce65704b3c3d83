import type { ReactNode } from 'react';

/** Android's header brings the way back, and makes room for it. */
export const fitTopBar = (_drawBack: () => ReactNode) => ({});
