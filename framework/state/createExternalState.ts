import { useSyncExternalStore } from 'react';

/** A value outside of the component tree. Its methods are bound, so they can be passed around. */
export type StateService<T> = {
  getState: () => T;
  /** Calls the listeners only if the value has changed. */
  setState: (value: T) => void;
  subscribe: (listener: () => void) => () => void;
};

export function createObservableValue<T>(initialValue: T): StateService<T> {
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

/** Creates a value that plain code accesses through the service, and components through the hook. */
export function createExternalState<T>(initialValue: T): [useValue: () => T, service: StateService<T>] {
  const service = createObservableValue(initialValue);
  // biome-ignore lint/correctness/noComponentHookFactories: each value's hook is created once, when its module loads.
  const useValue = () => useSyncExternalStore(service.subscribe, service.getState, service.getState);
  return [useValue, service];
}
