import { Injector } from '@framework/app-builder/Injector';
import { PAGE_SHOP, type PageShop } from '@framework/app-builder/loader/pageShop';

const subscribe = () => () => {};

/** Provides a shop to pages in a test. Functions that the test omits do nothing. */
export const provideShop = (overrides: Partial<PageShop>) =>
  Injector.provide({
    provide: PAGE_SHOP,
    useValue: {
      getSensitiveHosts: async () => [],
      mayRead: () => true,
      recordOrder() {},
      onBagChange: subscribe,
      onInvalidate: subscribe,
      createImplementation: () => ({ create: () => ({}), domains: [], implementationName: 'app' }),
      showMessage() {},
      ...overrides,
    },
  });
