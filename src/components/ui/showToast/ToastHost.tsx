import { lazy, Suspense } from 'react';
import { useLastToast } from './showToast';

const ToastView = lazy(() => import('./ToastView'));

/** Shows the toasts over its siblings. What draws them loads with the first one. */
export function ToastHost() {
  const toast = useLastToast();
  return (
    toast && (
      <Suspense>
        <ToastView toast={toast} />
      </Suspense>
    )
  );
}
