import { useSyncExternalStore } from 'react';
import { useDispatch } from 'react-redux';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { createStateService } from '@/core/externalState/createExternalState';
import { updateCartItemQty } from '@/customer/cart/cart';
import { explainBagFailure } from '@/customer/cart/requireChange';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaCartItem } from '@/records/shop/CorlaCart';

const STAY_MS = 10 * ONE_SECOND_IN_MS;

type OptimisticQuantity = {
  /** The line's target quantity, until the bag has it. Each press makes a record of its own. */
  target?: { quantity: number };
  /** The reason for which the bag has not taken a quantity. */
  refusal?: { text: string };
};

/** Kept by the ids of the lines, whose own views don't last: a long bag gives them up when they are scrolled away. */
const optimisticQuantities = createStateService<ReadonlyMap<string, OptimisticQuantity>>(new Map());

const getOptimisticQuantity = (id: string): OptimisticQuantity | undefined =>
  optimisticQuantities.getState().get(id);

const note = (id: string, change: OptimisticQuantity): void =>
  optimisticQuantities.setState(
    new Map(optimisticQuantities.getState()).set(id, { ...getOptimisticQuantity(id), ...change }),
  );

/** Tells a refusal for a while. */
function refuse(id: string, text: string): void {
  const refusal = { text };
  note(id, { refusal });
  setTimeout(() => {
    if (getOptimisticQuantity(id)?.refusal === refusal) note(id, { refusal: undefined });
  }, STAY_MS);
}

type Options = {
  /** The quantity of the line's product in the bag, in all sizes together. */
  productCartQuantity: number;
  quantityLimit?: number;
  /** Called once the shopper has removed the line from the bag. */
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
  /** Sets the quantity, and returns whether the bag has taken it. `pressedAt` is that of `updateCartItemQty`. */
  change: (next: number, pressedAt?: number) => Promise<boolean>;
};

/** The quantity of a line. Every press shows at once; the bag follows, and its response is shown in the end. */
export function useQuantity(
  { id, quantity }: Pick<CorlaCartItem, 'id' | 'quantity'>,
  { onRemoved, productCartQuantity, quantityLimit = Number.POSITIVE_INFINITY }: Options,
): Quantity {
  const dispatch = useDispatch();
  const { refusal, target } =
    useSyncExternalStore(optimisticQuantities.subscribe, () => getOptimisticQuantity(id)) ?? {};
  const shown = target?.quantity ?? quantity;

  const change = async (next: number, pressedAt?: number): Promise<boolean> => {
    // The line is leaving the bag already.
    if (getOptimisticQuantity(id)?.target?.quantity === 0) return false;
    const newTarget = { quantity: next };
    note(id, { refusal: undefined, target: newTarget });
    const changed = updateCartItemQty(dispatch, id, next, pressedAt);
    const { error } = await changed.catch((error) => ({ error }));
    // A later press has asked for something else.
    if (getOptimisticQuantity(id)?.target !== newTarget) return false;
    note(id, { target: undefined });
    if (error !== undefined) refuse(id, explainBagFailure(error));
    return error === undefined;
  };
  const remove = async () => {
    if (await change(0)) onRemoved?.();
  };

  const isAtLimit = productCartQuantity - quantity + shown >= quantityLimit;
  return {
    shown,
    isPending: target !== undefined,
    refusal: refusal?.text,
    increase: () => void (isAtLimit ? refuse(id, i18n.string(keys.cart.maxQuantity)) : change(shown + 1)),
    decrease: () => void (shown > 1 ? change(shown - 1) : remove()),
    remove: () => void remove(),
    change,
  };
}
