import type { FlagStore } from '@/core/store/storeHandle';

let store: FlagStore | undefined;

/** Until the launch hands it over, no flag is set. */
export function injectStoreToVoskDataSource(given: FlagStore): void {
  store = given;
}

export const getAppStore = (): FlagStore | undefined => store;
