import { InjectionToken, Injector } from '../Injector';
import type { Implementation } from '../integrations/kit/domainActions';

/** Calls a function at each change of the shop, until the returned function is called. */
type Watch = (onChange: () => void) => () => void;

/** The shop that the app sells from, as published pages use it. */
export type PageShop = {
  /** Makes the source that serves the commerce domains of a single page. */
  open(): Implementation;
  /** Tells when another customer is there or other prices hold, so that all that was read from the shop is invalid. */
  onChange: Watch;
  /** Tells when the contents of the bag have changed, on the page or elsewhere. */
  onBagChange: Watch;
  /** The hosts where customers sign in or pay. No page may run a script there. */
  getPrivateHosts(): Promise<readonly string[]>;
  /** Shows the shopper a short message. */
  showMessage(message: string): void;
  /** Notes that a cart was paid for on a page. */
  noteOrder(cartId?: string): void;
  /** Whether pages may read a value that fills the texts of the feed. A page could send it on to others. */
  mayRead(key: string): boolean;
};

export const PAGE_SHOP = new InjectionToken<PageShop>('PAGE_SHOP');

/** Finds the shop of the app. Only an app that sells something has one. */
export const findPageShop = (): PageShop | undefined => Injector.getMany(PAGE_SHOP)[0];
