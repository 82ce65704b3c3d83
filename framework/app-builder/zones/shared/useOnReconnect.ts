import { watchReconnection } from '@platform/network/reconnection';
import { useEffect, useEffectEvent } from 'react';

/**
 * Calls a function whenever the device is online again, to retry failed requests. It is not called when the shopper
 * returns to the page: the zones would show their loading state, and the page would jump.
 */
export function useOnReconnect(onReconnect: () => void): void {
  const run = useEffectEvent(onReconnect);
  useEffect(() => watchReconnection(() => run()), []);
}
