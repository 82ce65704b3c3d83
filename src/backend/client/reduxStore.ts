import type { FlagStore } from '@/core/store/flagStore';

let store: FlagStore | undefined;

/** Sets the Redux store for the code in `src/backend`. Called on launch. */
export function injectStoreToVoskDataSource(appStore: FlagStore): void {
  store = appStore;
}

export const getReduxStore = (): FlagStore | undefined => store;
