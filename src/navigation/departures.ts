/**
 * Tells sheets and windows over the screens when the shopper goes to a screen, even to the one that is already visible.
 */

const listeners = new Set<() => void>();

export function onDeparture(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export function noteDeparture(): void {
  for (const listener of listeners) listener();
}
