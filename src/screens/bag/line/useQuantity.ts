import { useEffect, useRef, useState } from 'react';
import { useDispatch } from 'react-redux';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { updateCartItemQty } from '@/customer/cart/cart';
import { explainFailure } from '@/customer/cart/requireChange';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaCartItem } from '@/records/shop/CorlaCart';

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
  /** Why the line does not have as many as the shopper wanted. */
  refusal?: string;
  increase: () => void;
  decrease: () => void;
  remove: () => void;
  /** Sets it, and gives whether the bag has taken it. */
  change: (next: number) => Promise<boolean>;
};

/** How many of a line the shopper wants. Every press counts at once; the bag follows, and has the last word. */
export function useQuantity(
  { id, quantity }: Pick<CorlaCartItem, 'id' | 'quantity'>,
  { onRemoved, productCartQuantity, quantityLimit = Number.POSITIVE_INFINITY }: Options,
): Quantity {
  const dispatch = useDispatch();
  const [wish, setWish] = useState<number>();
  const [refusal, setRefusal] = useState<string>();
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
    const { error } = await updateCartItemQty(dispatch, id, next).catch((error) => ({ error }));
    // A later press has asked for something else.
    if (press !== presses.current) return false;
    setWish(undefined);
    if (error !== undefined) setRefusal(explainFailure(error));
    return error === undefined;
  };
  const remove = async () => {
    if (await change(0)) onRemoved?.();
  };

  const isAtLimit = productCartQuantity - quantity + shown >= quantityLimit;
  return {
    shown,
    isPending: wish !== undefined,
    refusal,
    increase: () => void (isAtLimit ? setRefusal(i18n.string(keys.cart.maxQuantity)) : change(shown + 1)),
    decrease: () => void (shown > 1 ? change(shown - 1) : remove()),
    remove: () => void remove(),
    change,
  };
}
