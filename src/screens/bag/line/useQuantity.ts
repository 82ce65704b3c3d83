import { CartWarningCode } from '@framework/storefront-api/enumerations';
import { useEffect, useRef, useState } from 'react';
import { useDispatch } from 'react-redux';
import { ShopifyError } from '@/commerce/storefront/cart/ShopifyError';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { type CartOutcome, updateCartItemQty } from '@/customer/cart/cart';
import type { CorlaCartItem } from '@/records/shop/CorlaCart';

/** Why a line does not have as many as the shopper wanted. */
export type Refusal = 'limit' | 'fewerLeft' | 'soldOut' | 'failed';

const STAY_MS = 10 * ONE_SECOND_IN_MS;

type Options = {
  /** How many of the line's product the bag holds in all sizes, and how many it may. */
  productCartQuantity: number;
  quantityLimit?: number;
  /** Called once the line has left the bag at the shopper's own wish. */
  onRemoved?: () => void;
};

export type Quantity = {
  /** As the shopper wants it. */
  shown: number;
  /** The bag does not have it yet. */
  isPending: boolean;
  refusal?: Refusal;
  increase: () => void;
  decrease: () => void;
  remove: () => void;
  /** Sets it, and gives whether the bag has taken it. */
  change: (next: number) => Promise<boolean>;
};

const isShortage = (error: unknown): boolean =>
  error instanceof ShopifyError &&
  error.userErrors.some(({ code }) => code === CartWarningCode.MerchandiseNotEnoughStock);

function explain({ error, reason }: CartOutcome): Refusal | undefined {
  if (error === undefined) return undefined;
  return isShortage(error) ? 'fewerLeft' : (reason ?? 'failed');
}

/** How many of a line the shopper wants. Every press counts at once; the bag follows, and has the last word. */
export function useQuantity(
  { id, quantity }: Pick<CorlaCartItem, 'id' | 'quantity'>,
  { onRemoved, productCartQuantity, quantityLimit = Number.POSITIVE_INFINITY }: Options,
): Quantity {
  const dispatch = useDispatch();
  const [wish, setWish] = useState<number>();
  const [refusal, setRefusal] = useState<Refusal>();
  const presses = useRef(0);
  const shown = wish ?? quantity;

  const [countBefore, setCountBefore] = useState(productCartQuantity);
  if (countBefore !== productCartQuantity) {
    setCountBefore(productCartQuantity);
    // What was refused then may be had now.
    setRefusal(undefined);
  }

  useEffect(() => {
    if (!refusal) return;
    const timer = setTimeout(() => setRefusal(undefined), STAY_MS);
    return () => clearTimeout(timer);
  }, [refusal]);

  const change = async (next: number): Promise<boolean> => {
    // It is leaving the bag already.
    if (wish === 0) return false;
    presses.current += 1;
    const press = presses.current;
    setRefusal(undefined);
    setWish(next);
    const outcome = await updateCartItemQty(dispatch, id, next).catch((error) => ({ error }));
    // A later press has asked for something else.
    if (press !== presses.current) return false;
    setWish(undefined);
    setRefusal(explain(outcome));
    return outcome.error === undefined;
  };
  const remove = async () => {
    if (await change(0)) onRemoved?.();
  };

  const isAtLimit = productCartQuantity - quantity + shown >= quantityLimit;
  return {
    shown,
    isPending: wish !== undefined,
    refusal,
    increase: () => void (isAtLimit ? setRefusal('limit') : change(shown + 1)),
    decrease: () => void (shown > 1 ? change(shown - 1) : remove()),
    remove: () => void remove(),
    change,
  };
}
