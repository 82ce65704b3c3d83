import { lateComponent } from '@platform/lateComponent';
import { useLastToast } from './showToast';

const ToastView = lateComponent(() => import('./ToastView'));

/** Shows the toasts over its siblings. What draws them loads with the first one. */
export function ToastHost() {
  const toast = useLastToast();
  return toast && <ToastView toast={toast} />;
}
