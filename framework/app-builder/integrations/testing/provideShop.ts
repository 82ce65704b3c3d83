import { Injector } from '@framework/app-builder/Injector';
import { PAGE_SHOP, type PageShop } from '@framework/app-builder/loader/pageShop';

const watch = () => () => {};

/** Provides a shop to pages in a test. Functions that the test omits do nothing. */
export const provideShop = (given: Partial<PageShop>) =>
  Injector.provide({
    provide: PAGE_SHOP,
    useValue: {
      getPrivateHosts: async () => [],
      mayRead: () => true,
      noteOrder() {},
      onBagChange: watch,
      onChange: watch,
      open: () => ({ create: () => ({}), domains: [], implementationName: 'app' }),
      showMessage() {},
      ...given,
    },
  });
