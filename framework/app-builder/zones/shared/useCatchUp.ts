import { watchReconnection } from '@platform/network/reconnection';
import { useEffect, useEffectEvent } from 'react';

/**
 * Calls a function whenever the connection is back, to read again what could not be read. A zone shows that it is loading
 * meanwhile, so this doesn't happen each time that the shopper comes back to the page: the page would jump.
 */
export function useCatchUp(catchUp: () => void): void {
  const run = useEffectEvent(catchUp);
  useEffect(() => watchReconnection(() => run()), []);
}
