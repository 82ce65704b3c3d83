import type { PropsWithChildren } from 'react';

/** Where real-user monitoring comes in; it runs on no device yet. */
export const MonitoringProvider = ({ children }: PropsWithChildren) => children;
