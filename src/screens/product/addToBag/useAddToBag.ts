import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { priceAs } from '@/commerce/products/priceRange';
import { type RefusalReason, ShopifyError } from '@/commerce/storefront/cart/ShopifyError';
import { useMinimumDelay } from '@/components/ui/useMinimumDelay/useMinimumDelay';
import { ExplainedError } from '@/core/changes/ExplainedError';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { duringSession } from '@/core/session/session';
import { delay } from '@/core/utilities/timing';
import { addToCart } from '@/customer/cart/cart';
import { holdCheckout } from '@/customer/cart/pendingChanges';
import { explainBagFailure } from '@/customer/cart/requireChange';
import { useAction } from '@/navigation/page/useAction';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { analytics } from '@/reports/analytics/analytics';

/** After a failure without a reason to tell, the next press waits for so long before it is sent: the shop may be busy. */
const RETRY_PAUSE_MS = 5 * ONE_SECOND_IN_MS;

/** The least time between two such presses. The first one also waits until the button has been there for so long. */
const RETRY_INTERVAL_MS = 10 * ONE_SECOND_IN_MS;

type Failure = {
  productId: string;
  variantId: string;
  /** Set if the shopper can have no more of the product than the bag holds: it is limited, or too few are left. */
  noMore?: RefusalReason;
};

type Options = {
  product: CorlaProduct;
  variantId?: string;
  /** Called with the variant that was added, if the shopper is still there. */
  onAdded?: (variantId: string) => unknown;
};

/**
 * Puts a piece of a variant into the bag. A failure is told in a toast, or by the button (`failure`):
 *
 *   failure                      told by            the next press
 *   "There is no answer"         toast              is sent
 *   the product is gone          toast              is sent
 *   no more                      toast and button   is sent
 *   another rule of the shop     toast              is sent
 *   any other: it was not made   button             is sent after a pause
 */
export function useAddToBag({ product, variantId = '', onAdded }: Options) {
  const dispatch = useDispatch();
  const { isFocused } = useNavigation();
  const { minimumDelay } = useMinimumDelay(RETRY_INTERVAL_MS);
  const [lastFailure, setFailure] = useState<Failure>();
  // A failure counts for its own color only, and a lack of stock for its own size only.
  const isOfThis =
    lastFailure?.noMore === 'fewerLeft'
      ? lastFailure.variantId === variantId
      : lastFailure?.productId === product.id;
  const failure = isOfThis ? lastFailure : undefined;

  const pauseBeforeRetry = () => delay(RETRY_PAUSE_MS).then(minimumDelay);
  const add = async (): Promise<void> => {
    setFailure(undefined);
    if (failure && !failure.noMore) await duringSession(pauseBeforeRetry());
    const { data, error, reason } = await duringSession(addToCart(dispatch, variantId, product));
    if (data) {
      analytics.screen.logItemAddToBag(priceAs(product, variantId));
      // The sheet around the button may be closed by now: the screen below it still confirms the addition.
      if (isFocused()) onAdded?.(variantId);
      return;
    }
    const noMore = reason === 'soldOut' || reason === 'withdrawn' ? undefined : reason;
    const hasOwnWords = error instanceof ShopifyError && error.ownWords !== undefined;
    const isToldInToast = reason !== undefined || hasOwnWords || error instanceof ExplainedError;
    if (noMore || !isToldInToast) setFailure({ productId: product.id, variantId, noMore });
    if (isToldInToast) throw new ExplainedError(explainBagFailure(error));
  };
  // The addition itself makes checkouts wait, too, but not yet during the pause before it.
  const press = () => holdCheckout(add());
  return { ...useAction('add-to-cart', press), failure };
}
