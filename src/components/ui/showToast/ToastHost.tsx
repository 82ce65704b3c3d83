import { lateComponent } from '@platform/lateComponent';
import { useEffect, useLayoutEffect, useState } from 'react';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { createExternalState } from '@/core/externalState/createExternalState';
import { logError } from '@/core/logging/console';
import { useLastToast } from './showToast';

const ToastView = lateComponent(() => import('./ToastView'));

/** By then the first screen has what it needs. */
const REST_MS = 3 * ONE_SECOND_IN_MS;

/** One in each window that is open, the topmost at the end. */
const [useHosts, hosts] = createExternalState<readonly symbol[]>([]);

/**
 * Shows the toasts over its siblings, as long as no other window lies over these. What draws them loads ahead: most tell
 * of a lost connection, over which nothing comes any more.
 */
export function ToastHost() {
  const toast = useLastToast();
  const [host] = useState(Symbol);
  useLayoutEffect(() => {
    hosts.setState([...hosts.getState(), host]);
    return () => hosts.setState(hosts.getState().filter((other) => other !== host));
  }, [host]);
  useEffect(() => {
    const timer = setTimeout(() => ToastView.prefetch().catch(logError), REST_MS);
    return () => clearTimeout(timer);
  }, []);
  const isOnTop = useHosts().at(-1) === host;
  const [wasUsed, setUsed] = useState(false);
  if (toast && isOnTop && !wasUsed) setUsed(true);
  // A toast that has ended still has to leave the screen.
  return isOnTop && wasUsed && <ToastView toast={toast} />;
}
