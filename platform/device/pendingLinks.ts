type Listener = (link: string) => void;

/** Passes links to the listeners. A link that arrives while there is no listener is stored until it is consumed. */
export function createPendingLinks() {
  const listeners = new Set<Listener>();
  let pending: string | undefined;
  return {
    receive(link: string): void {
      if (listeners.size === 0) pending = link;
      for (const listener of listeners) listener(link);
    },
    onLink(listener: Listener): () => void {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    manager: {
      /** Returns the pending link, once. */
      async consumePendingDeepLinkURL(): Promise<string | undefined> {
        const link = pending;
        pending = undefined;
        return link;
      },
    },
  };
}
