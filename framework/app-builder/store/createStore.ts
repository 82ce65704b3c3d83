import { createObservableValue } from '@framework/state/createExternalState';
import type { Stateful } from './stateful';

/** A state that components render. */
export type Store<S> = Stateful<S> & { subscribe(onChange: () => void): () => void };

export function createStore<S>(initialState: S): Store<S> {
  const { getState, setState, subscribe } = createObservableValue(initialState);
  return {
    get state() {
      return getState();
    },
    setState,
    subscribe,
  };
}
