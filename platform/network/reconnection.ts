import '@platform/device/connection';
import { onlineManager } from '@tanstack/react-query';

/** The connection is often reported a moment before it can be used. */
const CONNECTING_MS = 2000;

/**
 * Calls a function when the connection is back, and again a moment later, to retry failed requests. Returns the
 * function that unsubscribes.
 */
export function watchReconnection(onReconnection: () => void): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const unsubscribe = onlineManager.subscribe((isOnline) => {
    clearTimeout(timer);
    if (!isOnline) return;
    onReconnection();
    timer = setTimeout(onReconnection, CONNECTING_MS);
  });
  return () => {
    clearTimeout(timer);
    unsubscribe();
  };
}
