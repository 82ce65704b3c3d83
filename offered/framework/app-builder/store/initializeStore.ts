import { combineEffects, type StoreEffect } from './effects';
import { type ActionReducer, combineActionReducers } from './reducers';
import { type ActionListener, Store } from './Store';

type StoreConfig<S> = {
  initialState: S;
  reducers?: readonly ActionReducer<S>[];
  effects?: readonly StoreEffect<S>[];
  handlers?: readonly ActionListener<S>[];
};

/** Creates the store of a page with its reducers, effects and handlers. */
export function initializeStore<S>({
  effects = [],
  handlers = [],
  initialState,
  reducers = [],
}: StoreConfig<S>): Store<S> {
  const store = new Store(initialState);
  store.registerReducer(combineActionReducers(...reducers));
  store.registerEffect(combineEffects(...effects));
  for (const handler of handlers) store.registerHandler(handler);
  return store;
}
