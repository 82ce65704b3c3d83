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
  /** The line's target quantity, until the bag has it. Each press creates a new object. */
  target?: { quantity: number };
  /** Why the bag did not accept a quantity. */
  refusal?: { text: string };
};

/** Stored by line ID outside the components, since a long bag unmounts lines that are scrolled away. */
const optimisticQuantities = createStateService<ReadonlyMap<string, OptimisticQuantity>>(new Map());

const getOptimisticQuantity = (id: string): OptimisticQuantity | undefined =>
  optimisticQuantities.getState().get(id);

const note = (id: string, change: OptimisticQuantity): void =>
  optimisticQuantities.setState(
    new Map(optimisticQuantities.getState()).set(id, { ...getOptimisticQuantity(id), ...change }),
  );

/** Shows the reason of a refusal for a while. */
function refuse(id: string, text: string): void {
  const refusal = { text };
  note(id, { refusal });
  setTimeout(() => {
    if (getOptimisticQuantity(id)?.refusal === refusal) note(id, { refusal: undefined });
  }, STAY_MS);
}

type Options = {
  /** The quantity of the line's product in the bag, all sizes together. */
  productCartQuantity: number;
  quantityLimit?: number;
  onRemoved?: () => void;
};

export type Quantity = {
  /** The quantity that the shopper wants. */
  shown: number;
  /** Whether the bag doesn't have that quantity yet. */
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
 * Returns the quantity of a line with optimistic updates: every press shows at once, and the shop's response in the
 * end.
 */
export function useQuantity(
  { id, quantity }: Pick<CorlaCartItem, 'id' | 'quantity'>,
  { onRemoved, productCartQuantity, quantityLimit = Number.POSITIVE_INFINITY }: Options,
): Quantity {
  const dispatch = useDispatch();
  const { refusal, target } =
    useSyncExternalStore(optimisticQuantities.subscribe, () => getOptimisticQuantity(id)) ?? {};
  const shown = target?.quantity ?? quantity;

  const change = async (next: number, pressedAt?: number): Promise<boolean> => {
    // The line is already being removed.
    if (getOptimisticQuantity(id)?.target?.quantity === 0) return false;
    const newTarget = { quantity: next };
    note(id, { refusal: undefined, target: newTarget });
    const changed = updateCartItemQty(dispatch, id, next, pressedAt);
    const { error } = await changed.catch((error) => ({ error }));
    // A later press has set another target.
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
