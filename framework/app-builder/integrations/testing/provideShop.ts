import { connectPagesToShop, type ShopForPages } from '@framework/app-builder/loader/shopForPages';

/** Provides a shop to pages in a test. Functions that the test omits do nothing. */
export const provideShop = (overrides: Partial<ShopForPages>) =>
  connectPagesToShop({
    getHostsWithoutPageScripts: async () => [],
    isReadableByPages: () => true,
    recordOrder() {},
    onInvalidate: () => () => {},
    createPageSources: () => ({}),
    showMessage() {},
    showModal: async () => undefined,
    ...overrides,
  });
