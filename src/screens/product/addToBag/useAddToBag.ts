import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { priceAs } from '@/commerce/products/priceRange';
import type { RefusalReason } from '@/commerce/storefront/cart/ShopifyError';
import { useMinimumDelay } from '@/components/ui/useMinimumDelay/useMinimumDelay';
import { Refusal } from '@/core/changes/Refusal';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { during } from '@/core/session/session';
import { delay } from '@/core/utilities/timing';
import { addToCart } from '@/customer/cart/cart';
import { holdCheckout } from '@/customer/cart/changesUnderWay';
import { explainFailure } from '@/customer/cart/requireChange';
import { useAction } from '@/navigation/page/useAction';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { analytics } from '@/reports/analytics/analytics';

const FIRST_WAIT_MS = 5 * ONE_SECOND_IN_MS;
const MIN_WAIT_MS = 10 * ONE_SECOND_IN_MS;

type Failure = { productId: string; variantId: string; reason?: RefusalReason };

type Options = {
  product: CorlaProduct;
  variantId?: string;
  /** Called with the variant that was added, if the shopper is still there. */
  onAdded?: (variantId: string) => unknown;
};

/** Puts a variant into the bag, one at a time, and keeps the last failure, which the button tells. */
export function useAddToBag({ product, variantId = '', onAdded }: Options) {
  const dispatch = useDispatch();
  const { isFocused } = useNavigation();
  const { minimumDelay } = useMinimumDelay(MIN_WAIT_MS);
  const [lastFailure, setFailure] = useState<Failure>();
  // A failure counts for its own colour only, and a lack of stock for its own size only.
  const isOfThis =
    lastFailure?.reason === 'fewerLeft'
      ? lastFailure.variantId === variantId
      : lastFailure?.productId === product.id;
  const failure = isOfThis ? lastFailure : undefined;

  const add = async (): Promise<void> => {
    setFailure(undefined);
    // A shop that has just refused is not asked again at once.
    if (failure) {
      await during(delay(FIRST_WAIT_MS));
      await during(minimumDelay());
    }
    const { data, error, reason } = await during(addToCart(dispatch, variantId, product));
    if (data) {
      analytics.screen.logItemAddToBag(priceAs(product, variantId));
      // The sheet around the button may be closed by now: the screen below it still confirms the addition.
      if (isFocused()) onAdded?.(variantId);
      return;
    }
    const isGone = reason === 'soldOut' || reason === 'withdrawn';
    if (isGone || error instanceof Refusal) throw new Refusal(explainFailure(error));
    setFailure({ productId: product.id, variantId, reason });
  };
  return { ...useAction('add-to-cart', () => holdCheckout(add())), failure };
}
