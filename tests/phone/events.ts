/** Creates the events of a native module: the listeners, and the function with which a test emits them. */
export function createEvents<Event>() {
  const listeners = new Set<(event: Event) => void>();
  return {
    source: {
      addListener(_name: string, listener: (event: Event) => void) {
        listeners.add(listener);
        return { remove: () => listeners.delete(listener) };
      },
    },
    emit: (event: Event): void => {
      for (const listener of listeners) listener(event);
    },
  };
}
