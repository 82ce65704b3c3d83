import { InjectionToken, Injector } from '../Injector';
import type { Implementation } from '../integrations/kit/domainActions';

/** Calls a function whenever something changes. Returns a function that stops this. */
type Watch = (onChange: () => void) => () => void;

/** The app's shop, as published pages use it. */
export type PageShop = {
  /** Creates the source for the commerce domains of a single page. */
  open(): Implementation;
  /** Reports that the customer or the prices have changed, so that all data from the shop is invalid. */
  onChange: Watch;
  /** Reports changes to the contents of the bag, on the page or elsewhere. */
  onBagChange: Watch;
  /** The hosts where customers sign in or pay. No page may run a script there. */
  getPrivateHosts(): Promise<readonly string[]>;
  /** Shows the shopper a short message. */
  showMessage(message: string): void;
  /** Records that a cart was paid for on a page. */
  noteOrder(cartId?: string): void;
  /** Whether pages may read a value from the texts of the feed. A page could send it to others. */
  mayRead(key: string): boolean;
};

export const PAGE_SHOP = new InjectionToken<PageShop>('PAGE_SHOP');

/** Returns the shop of the app. Only an app that sells something has one. */
export const findPageShop = (): PageShop | undefined => Injector.getMany(PAGE_SHOP)[0];
