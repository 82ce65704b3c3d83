import type { ComponentType } from 'react';
import type { PageSources } from '../store/pageStore';

/** Functions that close a modal, with or without a result. */
export type ModalControls = { resolve: (value?: unknown) => void; reject: (reason?: unknown) => void };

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
  /** Shows a component in a modal, and resolves to the result of the modal. */
  showModal<P extends object>(Component: ComponentType<P & ModalControls>, props: P): Promise<unknown>;
  /** Records that a cart was paid for on a page. */
  recordOrder(cartId?: string): void;
  /** Whether pages may read a value of the feed's dynamic data, which they could send to third parties. */
  isReadableByPages(key: string): boolean;
};

let shopForPages: ShopForPages | undefined;

/** Gives published pages access to the app's shop. */
export function connectPagesToShop(shop: ShopForPages): void {
  shopForPages = shop;
}

/** Returns the shop of the app. Only an app that sells something has one. */
export const findShopForPages = (): ShopForPages | undefined => shopForPages;
