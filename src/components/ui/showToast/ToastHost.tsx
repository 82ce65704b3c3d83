import { lateComponent } from '@platform/network/lateComponent';
import { useLayoutEffect, useState } from 'react';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { createExternalState } from '@/core/externalState/createExternalState';
import { useAhead } from '@/core/utilities/useAhead';
import { useLastToast } from './showToast';

const ToastView = lateComponent(() => import('./ToastView'));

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
  useAhead(ToastView.prefetch, 3 * ONE_SECOND_IN_MS);
  const isOnTop = useHosts().at(-1) === host;
  const [wasUsed, setUsed] = useState(false);
  if (toast && isOnTop && !wasUsed) setUsed(true);
  // Stays mounted after the first toast, which has to slide out.
  return isOnTop && wasUsed && <ToastView toast={toast} />;
}
