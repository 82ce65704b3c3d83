import type { AppReduxStore } from '@/core/store/flagStore';

type LocaleStore = Pick<AppReduxStore, 'getState'>;

let store: LocaleStore | undefined;

/** Sets the store whose language decides the names of Japanese prefectures. */
export function injectStoreToLocaleHelpers(localeStore: LocaleStore): void {
  store = localeStore;
}

/** Returns whether the shopper's language is Japanese, whatever their region. */
export function isLanguageJapanese(): boolean {
  return Boolean(store?.getState().flags.locale?.isJALanguage);
}
