import { createObservableValue } from '@framework/state/createExternalState';
import { useSyncExternalStore } from 'react';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { updateCartItemQty } from '@/customer/cart/cart';
import { explainBagFailure } from '@/customer/cart/getCartOrThrow';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaCartItem } from '@/records/shop/CorlaCart';

const REFUSAL_DURATION_MS = 10 * ONE_SECOND_IN_MS;

type OptimisticQuantity = {
  /** The line's target quantity, until the bag has it. Each press creates a new object. */
  target?: { quantity: number };
  /** Why the bag did not accept a quantity. Without a text, the product was at its limit. */
  refusal?: { text?: string };
};

/** Stored by line ID outside the components, since a long bag unmounts lines that are scrolled away. */
const optimisticQuantities = createObservableValue<ReadonlyMap<string, OptimisticQuantity>>(new Map());

const getOptimisticQuantity = (id: string): OptimisticQuantity | undefined =>
  optimisticQuantities.getState().get(id);

const updateOptimisticQuantity = (id: string, change: OptimisticQuantity): void =>
  optimisticQuantities.setState(
    new Map(optimisticQuantities.getState()).set(id, { ...getOptimisticQuantity(id), ...change }),
  );

function showRefusal(id: string, text?: string): void {
  const refusal = { text };
  updateOptimisticQuantity(id, { refusal });
  setTimeout(() => {
    if (getOptimisticQuantity(id)?.refusal === refusal) updateOptimisticQuantity(id, { refusal: undefined });
  }, REFUSAL_DURATION_MS);
}

type Options = {
  /** The quantity of the line's product in the bag, all sizes together. */
  productCartQuantity: number;
  quantityLimit?: number;
  onRemoved?: () => void;
};

export type Quantity = {
  /** The quantity to display: the optimistic one while a change is pending. */
  value: number;
  /** Whether a change is pending. */
  isPending: boolean;
  /** Why the bag did not accept that quantity. */
  refusal?: string;
  increase: () => void;
  decrease: () => void;
  remove: () => void;
  /** Sets the quantity, and returns whether the bag has accepted it. `pressedAt` is passed to `updateCartItemQty`. */
  change: (next: number, pressedAt?: number) => Promise<boolean>;
};

/**
 * Returns the quantity of a line with optimistic updates: each press is visible at once, until the shop's response
 * replaces it.
 */
export function useQuantity(
  { id, quantity }: Pick<CorlaCartItem, 'id' | 'quantity'>,
  { onRemoved, productCartQuantity, quantityLimit = Number.POSITIVE_INFINITY }: Options,
): Quantity {
  const { refusal, target } =
    useSyncExternalStore(optimisticQuantities.subscribe, () => getOptimisticQuantity(id)) ?? {};
  const value = target?.quantity ?? quantity;

  const change = async (next: number, pressedAt?: number): Promise<boolean> => {
    // The line is already being removed.
    if (getOptimisticQuantity(id)?.target?.quantity === 0) return false;
    const newTarget = { quantity: next };
    updateOptimisticQuantity(id, { refusal: undefined, target: newTarget });
    const { error } = await updateCartItemQty(id, next, pressedAt);
    // A later press has set another target.
    if (getOptimisticQuantity(id)?.target !== newTarget) return false;
    updateOptimisticQuantity(id, { target: undefined });
    if (error !== undefined) showRefusal(id, explainBagFailure(error));
    return error === undefined;
  };
  const remove = async () => {
    if (await change(0)) onRemoved?.();
  };

  const isAtLimit = productCartQuantity - quantity + value >= quantityLimit;
  const limitText = isAtLimit ? i18n.string(keys.cart.maxQuantity) : undefined;
  return {
    value,
    isPending: target !== undefined,
    refusal: refusal && (refusal.text ?? limitText),
    increase: () => void (isAtLimit ? showRefusal(id) : change(value + 1)),
    decrease: () => void (value > 1 ? change(value - 1) : remove()),
    remove: () => void remove(),
    change,
  };
}
