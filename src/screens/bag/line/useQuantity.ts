import { useEffect, useRef, useState } from 'react';
import { useDispatch } from 'react-redux';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { updateCartItemQty } from '@/customer/cart/cart';
import { explainFailure } from '@/customer/cart/requireChange';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaCartItem } from '@/records/shop/CorlaCart';

const STAY_MS = 10 * ONE_SECOND_IN_MS;

type Options = {
  /** The quantity of the line's product in the bag, in all sizes together. */
  productCartQuantity: number;
  quantityLimit?: number;
  /** Called once the line has left the bag at the shopper's own wish. */
  onRemoved?: () => void;
};

export type Quantity = {
  /** The quantity that the shopper wants. */
  shown: number;
  /** Whether the bag does not have that quantity yet. */
  isPending: boolean;
  /** The reason for which the bag has not taken that quantity. */
  refusal?: string;
  increase: () => void;
  decrease: () => void;
  remove: () => void;
  /** Sets the quantity, and gives whether the bag has taken it. `pressedAt` is that of `updateCartItemQty`. */
  change: (next: number, pressedAt?: number) => Promise<boolean>;
};

/** The quantity of a line. Every press shows at once; the bag follows, and its answer is shown in the end. */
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
    // A quantity that was refused before this change may be possible now.
    setRefusal(undefined);
  }

  useEffect(() => {
    if (!refusal) return;
    const timer = setTimeout(() => setRefusal(undefined), STAY_MS);
    return () => clearTimeout(timer);
  }, [refusal]);

  const change = async (next: number, pressedAt?: number): Promise<boolean> => {
    // The line is leaving the bag already.
    if (wish === 0) return false;
    presses.current += 1;
    const press = presses.current;
    setRefusal(undefined);
    setWish(next);
    const changed = updateCartItemQty(dispatch, id, next, pressedAt);
    const { error } = await changed.catch((error) => ({ error }));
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
