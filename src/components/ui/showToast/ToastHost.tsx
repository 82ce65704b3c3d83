import { lateComponent } from '@platform/lateComponent';
import { useEffect, useLayoutEffect, useState } from 'react';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { createExternalState } from '@/core/externalState/createExternalState';
import { logError } from '@/core/logging/console';
import { useLastToast } from './showToast';

const ToastView = lateComponent(() => import('./ToastView'));

/** How long after the start the toasts' code is loaded. The first screen has everything it needs by then. */
const REST_MS = 3 * ONE_SECOND_IN_MS;

/** The hosts of all open windows, with that of the topmost at the end. */
const [useHosts, hosts] = createExternalState<readonly symbol[]>([]);

/**
 * Shows toasts over its siblings, if its window is the topmost. The code that draws them is loaded ahead, since most
 * toasts report a lost connection, without which nothing can be loaded.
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
  // Stays mounted after the first toast, which has to slide out.
  return isOnTop && wasUsed && <ToastView toast={toast} />;
}
