import type {
  CartApiLineFragment,
  CartApiObjectFragment,
} from '@framework/storefront-api/fragments.generated';
import type { CurrencyValue } from '@framework/storefront-api/prices';
import type { BagProduct, Variant } from './CorlaProduct';

export type CorlaCartItem = {
  id: string;
  /** The line as the shop sent it. */
  data: Partial<CartApiLineFragment>;
  product?: BagProduct;
  /** The id of the variant that was added. */
  productId: string;
  quantity: number;
  slug: string;
  tags?: string[];
  totalPrice?: CurrencyValue;
  variant?: Variant;
};

/** A notice about the bag for the shopper. */
export type CartNotice = {
  /**
   * `notEnoughStock`, `soldOut`: there are fewer than requested, or none. `withdrawn`: the shop no longer has the
   * product, whose line was removed. `gone`: the whole bag was paid for or has expired. `movedToNewBag`: the bag has
   * expired, and its contents are in a new one. `leftOut`: the shop does not allow the product in the new one.
   */
  reason: 'notEnoughStock' | 'soldOut' | 'withdrawn' | 'gone' | 'movedToNewBag' | 'leftOut';
  /** The id of the line, or of the previous bag. The line may no longer be in the bag. */
  lineId: string;
  /** The previous bag, whose checkout shows whether it was paid for. */
  bag?: CorlaCart;
  /** The product's title, if the app has loaded the line before. */
  title?: string;
};

/** The shopper's bag. */
export type CorlaCart = {
  /** Undefined until something has been added. */
  id?: string;
  items: CorlaCartItem[];
  itemCount?: number;
  subtotal?: CurrencyValue;
  total?: CurrencyValue;
  taxTotal?: CurrencyValue;
  webviewCheckoutUrl?: string;
  /** The discount codes. */
  promos?: { code: string; isValid: boolean }[];
  /** The bag as the shop sent it. */
  data?: CartApiObjectFragment;
};
