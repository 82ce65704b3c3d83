import type { FlagStore } from '@/core/store/storeHandle';

let store: FlagStore | undefined;

/** Returns the global store to the code in `src/backend`. Called by the launch. */
export function injectStoreToVoskDataSource(given: FlagStore): void {
  store = given;
}

export const getAppStore = (): FlagStore | undefined => store;
