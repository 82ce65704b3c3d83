import { useSyncExternalStore } from 'react';

/** A value kept outside the screen tree. Its methods may be passed around on their own. */
export type StateService<T> = {
  getState: () => T;
  /** Calls the listeners only when the value has changed. */
  setState: (value: T) => void;
  subscribe: (listener: () => void) => () => void;
};

type SourceStore<S> = { subscribe: (listener: () => void) => unknown; getState: () => S };

export function createStateService<T>(initialValue: T): StateService<T> {
  let current = initialValue;
  const listeners = new Set<() => void>();
  return {
    getState: () => current,
    setState(value) {
      if (Object.is(value, current)) return;
      current = value;
      for (const listener of listeners) listener();
    },
    subscribe(listener) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}

/**
 * A value that plain code reads and writes through the service, and components through the hook. With a store and
 * a selector it follows the store from the store's first change on.
 */
export function createExternalState<T, S = unknown>(
  initialValue: T,
  store?: SourceStore<S>,
  selector?: (state: S) => T,
): [useValue: () => T, service: StateService<T>] {
  const service = createStateService(initialValue);
  if (store && selector) store.subscribe(() => service.setState(selector(store.getState())));
  // biome-ignore lint/correctness/noComponentHookFactories: each value has its hook, made once when its module loads.
  const useValue = () => useSyncExternalStore(service.subscribe, service.getState, service.getState);
  return [useValue, service];
}
