/** For what lies over the screens: tells that the shopper goes to one of them, also if it is on show already. */

const listeners = new Set<() => void>();

export function onDeparture(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export function noteDeparture(): void {
  for (const listener of listeners) listener();
}
