import { lazyComponent } from '@platform/network/lazyComponent';
import { useLayoutEffect, useState } from 'react';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { createExternalState } from '@/core/externalState/createExternalState';
import { logInfo } from '@/core/logging/console';
import { ensureSingleFlight } from '@/core/singleFlight/ensureSingleFlight';
import { delay } from '@/core/utilities/timing';
import { usePrefetch } from '@/core/utilities/usePrefetch';
import { useLastToast } from './showToast';

const ToastView = lazyComponent(() => import('./ToastView'));

/** Loads the code that renders toasts, however often that fails. */
async function loadView(): Promise<void> {
  await ToastView.prefetch().catch(async (error) => {
    logInfo(error);
    await delay(5 * ONE_SECOND_IN_MS);
    return loadView();
  });
}

/** Most toasts report a lost connection, without which nothing can be loaded. So their code is loaded before. */
const prefetchView = ensureSingleFlight(loadView);

/** The hosts of all open windows, with that of the topmost at the end. */
const [useHosts, hosts] = createExternalState<readonly symbol[]>([]);

/** Shows toasts over its siblings, if its window is the topmost. */
export function ToastHost() {
  const toast = useLastToast();
  const [host] = useState(Symbol);
  useLayoutEffect(() => {
    hosts.setState([...hosts.getState(), host]);
    return () => hosts.setState(hosts.getState().filter((other) => other !== host));
  }, [host]);
  usePrefetch(prefetchView, 3 * ONE_SECOND_IN_MS);
  const isOnTop = useHosts().at(-1) === host;
  const [wasUsed, setUsed] = useState(false);
  if (toast && isOnTop && !wasUsed) setUsed(true);
  // Stays mounted after the first toast, which has to slide out.
  return isOnTop && wasUsed && <ToastView toast={toast} />;
}
