import { lateComponent } from '@platform/lateComponent';
import { useLayoutEffect, useState } from 'react';
import { createExternalState } from '@/core/externalState/createExternalState';
import { useLastToast } from './showToast';

const ToastView = lateComponent(() => import('./ToastView'));

/** One in each window that is open, the topmost at the end. */
const [useHosts, hosts] = createExternalState<readonly symbol[]>([]);

/**
 * Shows the toasts over its siblings, as long as no other window lies over these. What draws them loads with the first
 * one.
 */
export function ToastHost() {
  const toast = useLastToast();
  const [host] = useState(Symbol);
  useLayoutEffect(() => {
    hosts.setState([...hosts.getState(), host]);
    return () => hosts.setState(hosts.getState().filter((other) => other !== host));
  }, [host]);
  const isOnTop = useHosts().at(-1) === host;
  const [wasUsed, setUsed] = useState(false);
  if (toast && isOnTop && !wasUsed) setUsed(true);
  // A toast that has ended still has to leave the screen.
  return isOnTop && wasUsed && <ToastView toast={toast} />;
}
