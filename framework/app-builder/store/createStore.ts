import type { Stateful } from './stateful';

/** A state that components render. */
export type Store<S> = Stateful<S> & { subscribe(onChange: () => void): () => void };

export function createStore<S>(initialState: S): Store<S> {
  const listeners = new Set<() => void>();
  let current = initialState;
  return {
    get state() {
      return current;
    },
    setState(state) {
      current = state;
      for (const listener of listeners) listener();
    },
    subscribe(listener) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}
