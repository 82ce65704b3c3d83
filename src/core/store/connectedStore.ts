import type { FlagAction, StoreFlags } from './flags';

/** The global store, as far as `src/core/` uses it. */
type ConnectedStore = {
  getState: () => {
    flags: StoreFlags;
    account?: { customer?: unknown };
    cart?: { data: { value?: unknown } };
  };
  dispatch: (action: FlagAction) => unknown;
};

let store: ConnectedStore | undefined;

/** Provides the global store to `src/core/`, which can't import it. All other modules do. */
export function connectStore(globalStore: ConnectedStore): void {
  store = globalStore;
}

export const getConnectedStore = (): ConnectedStore | undefined => store;
