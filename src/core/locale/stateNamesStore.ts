import type { FlagStore } from '@/core/store/storeHandle';

type LocaleStore = Pick<FlagStore, 'getState'>;

let store: LocaleStore | undefined;

/** Lets the names of Japanese prefectures follow the shopper's language. */
export function injectStoreToLocaleHelpers(given: LocaleStore): void {
  store = given;
}

/** Whether the shopper reads Japanese in the Japanese region. */
export function readsJapaneseNames(): boolean {
  return Boolean(store?.getState().flags.locale?.isJALanguage);
}
