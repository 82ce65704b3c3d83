import type { CartLineUpdateInput } from '@framework/storefront-api/schema.generated';
import { getAppCheckToken } from '@/commerce/appCheckToken';
import { ShopifyError } from '@/commerce/storefront/cart/ShopifyError';
import { getRequestContext } from '@/commerce/storefront/requestContext';
import { NoAnswer } from '@/core/changes/NoAnswer';
import { Refusal } from '@/core/changes/Refusal';
import { type InTime, takeTurn } from '@/core/changes/takeTurn';
import { logError } from '@/core/logging/console';
import { perSession } from '@/core/session/session';
import type { Dispatch } from '@/core/store/actionTypes';
import { fetchCart, fetchCartToPay, updateCartItems } from '@/customer/cart/cart';
import { watchChangesUnderWay } from '@/customer/cart/changesUnderWay';
import { explainBagFailure } from '@/customer/cart/requireChange';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaCart } from '@/records/shop/CorlaCart';
import { isAuthenticatedSelector } from '@/state/selectors/auth';
import { getCartError, getData, isLoading } from '@/state/selectors/cart';
import type { AppStore } from '@/state/store';
import { findOutdatedProofs, hasProofs } from './findOutdatedProofs';

type Store = Pick<AppStore, 'dispatch' | 'getState'>;

type Refused = { id: string; error: ShopifyError };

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

/** Changes lines, and gives those that the shop refuses, each with the reason. */
async function updateLines(dispatch: Dispatch, lines: readonly CartLineUpdateInput[]): Promise<Refused[]> {
  const { error } = await updateCartItems(dispatch, [...lines]);
  if (error === undefined) return [];
  const [{ id } = { id: '' }, ...others] = lines;
  if (!(error instanceof ShopifyError)) throw error;
  if (!others.length) return [{ id, error }];
  // The shop takes all of a request, or nothing.
  const refused: Refused[] = [];
  for (const line of lines) refused.push(...(await updateLines(dispatch, [line])));
  return refused;
}

/** Renews the proofs of products that only the app may buy, since expired ones are refused. */
async function renewProofs({ dispatch }: Store, { data, items }: CorlaCart): Promise<void> {
  const proof = data && hasProofs(data) && (await getAppCheckToken());
  const lines = proof ? findOutdatedProofs(data, proof) : [];
  const refused = lines.length ? await updateLines(dispatch, lines) : [];
  if (!refused.length) return;
  // Products that have sold out leave the bag, which is news.
  const bag = await fetchCart(dispatch);
  const reasons = refused.flatMap(({ error, id }) => {
    const title = items.find((item) => item.id === id)?.product?.title;
    const isGone = bag && !bag.items.some((item) => item.id === id);
    const reason = error.reason
      ? explainBagFailure(error)
      : error.userErrors.map(({ message }) => message).join(' ');
    return isGone ? [] : [`${title ?? i18n.string(keys.cart.unnamed)}: ${reason}`];
  });
  if (reasons.length) throw new Refusal(reasons.join('\n'));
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

/** Whether the member was told that the platform doesn't know them as the bag's buyer. */
const getWarning = perSession(() => ({ isGiven: false }));

/** Tells a member once that their order may be missing from their account; the next press pays all the same. */
function warnOfUnknownBuyer({ getState }: Store): void {
  const { data, items = [] } = getData(getState()) ?? {};
  const isUnknown = isAuthenticatedSelector(getState()) && items.length > 0 && !data?.buyerIdentity.customer;
  const warning = getWarning();
  const isNew = isUnknown && !warning.isGiven;
  warning.isGiven = isUnknown;
  if (isNew) throw new Refusal(i18n.string(keys.cart.unknownBuyer));
}

/**
 * Gives the bag to pay for, with the address of its checkout: nothing else opens the bag's checkout. The checkout shows
 * the bag as the platform has it at that moment, so all changes come first, and what the shopper doesn't know yet about
 * the bag is read before the checkout covers it.
 */
export async function prepareCheckout(store: Store): Promise<CorlaCart | undefined> {
  const { notices } = store.getState().cart;
  const hasNews = () => store.getState().cart.notices.some((notice) => !notices.includes(notice));
  const { isUnderWay, settle } = watchChangesUnderWay();
  try {
    return await takeTurn('checkout', async (inTime) => {
      await inTime(settle());
      await refresh(store, inTime, hasNews);
      await inTime(settle());
      if (hasNews()) throw new Refusal(i18n.string(keys.cart.hasChanged));
      warnOfUnknownBuyer(store);
      return getData(store.getState());
    });
  } catch (error) {
    if (error instanceof NoAnswer && isUnderWay()) throw new Refusal(i18n.string(keys.cart.isChanging));
    throw error;
  }
}
