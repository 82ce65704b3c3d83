type Listener = (link: string) => void;

/** Passes links to the listeners. A link that arrives while there is no listener is kept until it is asked for. */
export function createPendingLinks() {
  const listeners = new Set<Listener>();
  let held: string | undefined;
  return {
    receive(link: string): void {
      if (listeners.size === 0) held = link;
      for (const listener of listeners) listener(link);
    },
    onLink(listener: Listener): () => void {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    manager: {
      /** Returns the kept link, once. */
      async consumePendingDeepLinkURL(): Promise<string | undefined> {
        const link = held;
        held = undefined;
        return link;
      },
    },
  };
}
