import type { FlagStore } from '@/core/store/storeHandle';

let store: FlagStore | undefined;

/** Until the launch hands it over, nobody can be signed out and no flag is set. */
export function injectStoreToVoskDataSource(given: FlagStore): void {
  store = given;
}

/** The token's renewal signs out through the same store. */
export { injectStoreToVoskDataSource as injectStoreToFetchVoskAccessTokenRefresh };

export const getAppStore = (): FlagStore | undefined => store;
