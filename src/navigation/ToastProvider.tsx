import { onLinkCopied } from '@platform/share';
import type { PropsWithChildren } from 'react';
import { showToast } from '@/components/ui/showToast/showToast';
import { ToastHost } from '@/components/ui/showToast/ToastHost';
import { i18n, keys } from '@/i18n/i18n';

onLinkCopied(() => showToast({ text2: i18n.string(keys.feed.linkCopied) }));

/** Draws the messages of `showToast` above everything inside it. */
export const ToastProvider = ({ children }: PropsWithChildren) => (
  <>
    {children}
    <ToastHost />
  </>
);
