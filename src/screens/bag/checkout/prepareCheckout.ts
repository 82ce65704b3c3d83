import { getAppCheckToken } from '@/commerce/appCheckToken';
import { getRequestContext } from '@/commerce/storefront/requestContext';
import { NoAnswer } from '@/core/changes/NoAnswer';
import { Refusal } from '@/core/changes/Refusal';
import { type InTime, takeTurn } from '@/core/changes/takeTurn';
import { logError } from '@/core/logging/console';
import { fetchCart, fetchCartToPay, updateCartItems } from '@/customer/cart/cart';
import { watchChanges } from '@/customer/cart/changesUnderWay';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaCart } from '@/records/shop/CorlaCart';
import { isAuthenticatedSelector } from '@/state/selectors/auth';
import { getCartError, getData, isLoading } from '@/state/selectors/cart';
import type { AppStore } from '@/state/store';
import { findOutdatedProofs, hasProofs } from './findOutdatedProofs';

type Store = Pick<AppStore, 'dispatch' | 'getState'>;

/**
 * Gives the bag in the shopper's country. It is read again if it still has the prices of another one, or if its last read
 * has failed or not ended: it may have been paid for. For a member it is read each time, since the checkout knows them
 * only by their token of now.
 */
async function readInCountry({ dispatch, getState }: Store): Promise<CorlaCart> {
  const { country } = await getRequestContext();
  const isInCountry = ({ data }: CorlaCart) => data?.buyerIdentity.countryCode === country;
  const state = getState();
  const known = getData(state);
  const isCurrent = !isLoading(state) && getCartError(state) === undefined;
  if (known && isCurrent && isInCountry(known) && !isAuthenticatedSelector(state)) return known;
  const bag = await fetchCartToPay(dispatch);
  if (!bag) throw new Error('The bag could not be read.');
  if (bag.items.length && !isInCountry(bag)) throw new Refusal(i18n.string(keys.cart.noPrices));
  return bag;
}

/** Renews the proofs of products that only the app may buy, since expired ones are refused. */
async function renewProofs({ dispatch }: Store, { data }: CorlaCart): Promise<void> {
  const proof = data && hasProofs(data) && (await getAppCheckToken());
  const lines = proof ? findOutdatedProofs(data, proof) : [];
  const { error } = lines.length ? await updateCartItems(dispatch, lines) : {};
  if (error === undefined) return;
  // One of the products may have left the bag.
  await fetchCart(dispatch);
  throw error;
}

/** Brings the bag up to date. A failure is told, unless there is news of the bag to tell instead. */
async function refresh(store: Store, inTime: InTime, hasNews: () => boolean): Promise<void> {
  try {
    await inTime(renewProofs(store, await inTime(readInCountry(store))));
  } catch (error) {
    if (error instanceof Refusal) throw error;
    logError(error);
    if (!hasNews()) throw new Refusal(i18n.string(keys.errors.checkoutGeneric));
  }
}

/**
 * Gives the bag to pay for. The checkout's sheet shows it as the platform has it at that moment, so all changes come
 * first, and what the shopper doesn't know yet about the bag is read before the sheet covers it.
 */
export async function prepareCheckout(store: Store): Promise<CorlaCart | undefined> {
  const { notices } = store.getState().cart;
  const hasNews = () => store.getState().cart.notices.some((notice) => !notices.includes(notice));
  const { isUnderWay, settle } = watchChanges();
  try {
    return await takeTurn('checkout', async (inTime) => {
      await inTime(settle());
      await refresh(store, inTime, hasNews);
      await inTime(settle());
      if (hasNews()) throw new Refusal(i18n.string(keys.cart.hasChanged));
      return getData(store.getState());
    });
  } catch (error) {
    if (error instanceof NoAnswer && isUnderWay()) throw new Refusal(i18n.string(keys.cart.isChanging));
    throw error;
  }
}
