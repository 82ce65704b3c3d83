import { Injector } from '@framework/app-builder/Injector';
import { SHOP_FOR_PAGES, type ShopForPages } from '@framework/app-builder/loader/shopForPages';

/** Provides a shop to pages in a test. Functions that the test omits do nothing. */
export const provideShop = (overrides: Partial<ShopForPages>) =>
  Injector.provide({
    provide: SHOP_FOR_PAGES,
    useValue: {
      getHostsWithoutPageScripts: async () => [],
      isReadableByPages: () => true,
      recordOrder() {},
      onInvalidate: () => () => {},
      createPageSources: () => ({}),
      showMessage() {},
      ...overrides,
    },
  });
