import type { FlagStore } from '@/core/store/storeHandle';

type LocaleStore = Pick<FlagStore, 'getState'>;

let store: LocaleStore | undefined;

/** Sets the store whose language decides the names of Japanese prefectures. */
export function injectStoreToLocaleHelpers(localeStore: LocaleStore): void {
  store = localeStore;
}

/** Returns whether the shopper reads Japanese in the Japanese region. */
export function readsJapaneseNames(): boolean {
  return Boolean(store?.getState().flags.locale?.isJALanguage);
}
