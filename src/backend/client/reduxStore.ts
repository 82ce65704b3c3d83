import type { AppReduxStore } from '@/core/store/flagStore';

let store: AppReduxStore | undefined;

/** Sets the Redux store for the code in `src/backend`. Called on launch. */
export function injectStoreToVoskDataSource(appStore: AppReduxStore): void {
  store = appStore;
}

export const getReduxStore = (): AppReduxStore | undefined => store;
