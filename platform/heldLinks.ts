type Listener = (link: string) => void;

/** Hands links to whoever listens, and holds one that arrives while nobody does until it is asked for. */
export function createHeldLinks() {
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
      /** Hands the held link over, once. */
      async consumePendingDeepLinkURL(): Promise<string | undefined> {
        const link = held;
        held = undefined;
        return link;
      },
    },
  };
}
