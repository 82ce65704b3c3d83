import '@platform/device/connection';
import { onlineManager } from '@tanstack/react-query';

/** A connection is often told to be back a moment before it can be used. */
const CONNECTING_MS = 2000;

/**
 * Calls a function when the connection is back, and once more a moment later, to read again what could not be read.
 * Returns a function that ends this.
 */
export function watchReconnection(onReconnection: () => void): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const endWatch = onlineManager.subscribe((isOnline) => {
    clearTimeout(timer);
    if (!isOnline) return;
    onReconnection();
    timer = setTimeout(onReconnection, CONNECTING_MS);
  });
  return () => {
    clearTimeout(timer);
    endWatch();
  };
}
