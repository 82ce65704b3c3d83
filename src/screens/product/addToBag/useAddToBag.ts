import { useState } from 'react';
import { useStore } from 'react-redux';
import { customerTagsQuery } from '@/commerce/customer-account/fetchCustomerTags';
import { getProductKey } from '@/commerce/products/queries/productCache';
import { showToast } from '@/components/ui/showToast/showToast';
import { useMinimumDelay } from '@/components/ui/useMinimumDelay/useMinimumDelay';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { logError } from '@/core/logging/console';
import { delay } from '@/core/utilities/timing';
import { settleCart } from '@/customer/cart/cart';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { invalidateQueries } from '@/state/query/invalidateQueries';
import { getData } from '@/state/selectors/cart';
import type { RootState } from '@/state/store';
import { type Outcome, putIntoBag } from './putIntoBag';

const FIRST_WAIT_MS = 5 * ONE_SECOND_IN_MS;
const MIN_WAIT_MS = 10 * ONE_SECOND_IN_MS;

type Failure = Exclude<Outcome, 'added' | 'soldOut'>;
type Options = { product: CorlaProduct; onAdded?: (variantId: string) => unknown };

/** Puts a variant into the bag, one at a time, and keeps what went wrong until the next try. */
export function useAddToBag({ product, onAdded }: Options) {
  const store = useStore<RootState>();
  const { minimumDelay } = useMinimumDelay(MIN_WAIT_MS);
  const [isLoading, setLoading] = useState(false);
  // What is true of one colour is not of the next one.
  const [failed, setFailed] = useState<{ productId: string; why: Failure }>();
  const failure = failed?.productId === product.id ? failed.why : undefined;
  const setFailure = (why: Failure) => setFailed({ productId: product.id, why });

  const refresh = () => invalidateQueries(getProductKey(product.slug), getProductKey(product.id));

  const follow = async (outcome: Outcome, variantId: string): Promise<void> => {
    if (outcome === 'soldOut') {
      await refresh();
      showToast({ type: 'error', text2: i18n.string(keys.pdp.soldOutError) });
    } else if (outcome === 'added') {
      await onAdded?.(variantId);
    } else {
      setFailure(outcome);
    }
  };

  const add = async (variantId: string): Promise<void> => {
    // A shop that has just refused is not asked again at once.
    if (failure) {
      await delay(FIRST_WAIT_MS);
      await minimumDelay();
    }
    // Only when nothing else changes the bag does its size tell whether it has grown.
    await settleCart();
    const bag = getData(store.getState());
    const customerTags = customerTagsQuery().read();
    await follow(await putIntoBag(store, { bag, customerTags, product, variantId }), variantId);
  };

  const addVariantToBag = (variantId: string): Promise<void> => {
    setLoading(true);
    setFailed(undefined);
    return add(variantId)
      .catch((error) => {
        logError(error);
        setFailure('failed');
        refresh().catch(logError);
      })
      .finally(() => setLoading(false));
  };
  return { addVariantToBag, failure, isLoading };
}
