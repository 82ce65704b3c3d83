import { setOnCopied } from '@platform/device/share';
import { type PropsWithChildren, useEffect } from 'react';
import { showToast } from '@/components/ui/showToast/showToast';
import { ToastHost } from '@/components/ui/showToast/ToastHost';
import { i18n, keys } from '@/i18n/i18n';

/** Renders the toasts of `showToast` above its children. */
export function ToastProvider({ children }: PropsWithChildren) {
  useEffect(() => setOnCopied(() => showToast({ text2: i18n.string(keys.feed.linkCopied) })), []);
  return (
    <>
      {children}
      <ToastHost />
    </>
  );
}
