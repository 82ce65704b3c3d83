import type { PropsWithChildren } from 'react';
import { ToastHost } from '@/components/ui/showToast/ToastHost';

/** Draws the messages of `showToast` above everything inside it. */
export const ToastProvider = ({ children }: PropsWithChildren) => (
  <>
    {children}
    <ToastHost />
  </>
);
