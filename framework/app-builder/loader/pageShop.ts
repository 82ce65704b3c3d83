import { InjectionToken, Injector } from '../Injector';
import type { Implementation } from '../integrations/kit/domainActions';

/** Calls whenever something happens, until the function that it gives is called. */
type Watch = (onChange: () => void) => () => void;

/** The shop that an app sells from, as its pages use it. */
export type PageShop = {
  /** What serves the commerce domains of one page. */
  open(): Implementation;
  /** Nothing that the shop has told holds any more: somebody else is there, or other prices are. */
  onChange: Watch;
  /** There is something else in the bag, whoever put it there. */
  onBagChange: Watch;
  /** Where customers are signed in, or pay: no page may run a script there. */
  getPrivateHosts(): Promise<readonly string[]>;
  /** A cart was paid for in a page. */
  noteOrder(cartId?: string): void;
  /** Whether pages may read a value that the feed's texts are filled with: they can send it on. */
  mayRead(key: string): boolean;
};

export const PAGE_SHOP = new InjectionToken<PageShop>('PAGE_SHOP');

/** Only an app that sells something has one. */
export const findPageShop = (): PageShop | undefined => Injector.getMany(PAGE_SHOP)[0];
