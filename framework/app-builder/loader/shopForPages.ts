import { InjectionToken, Injector } from '../Injector';
import type { PageSources } from './createPageStore';

/** The app's shop, as published pages use it. */
export type ShopForPages = {
  /** Creates the sources of a single page's data. */
  createPageSources(): PageSources;
  /**
   * Calls the function when the customer or the prices have changed, so that all data from the shop is invalid. Returns
   * the function that ends this.
   */
  onInvalidate(onChange: () => void): () => void;
  /** The hosts where customers sign in or pay. No page may run a script there. */
  getHostsWithoutPageScripts(): Promise<readonly string[]>;
  /** Shows the shopper a short message. */
  showMessage(message: string): void;
  /** Records that a cart was paid for on a page. */
  recordOrder(cartId?: string): void;
  /** Whether pages may read a value of the feed's dynamic data, which they could send to third parties. */
  isReadableByPages(key: string): boolean;
};

export const SHOP_FOR_PAGES = new InjectionToken<ShopForPages>('SHOP_FOR_PAGES');

/** Returns the shop of the app. Only an app that sells something has one. */
export const findShopForPages = (): ShopForPages | undefined => Injector.getMany(SHOP_FOR_PAGES)[0];
