import { endsSoon, renewForPayment } from '@/commerce/customer-account/session';
import { isMore } from '@/commerce/products/money';
import { getRequestContext } from '@/commerce/storefront/requestContext';
import { ExplainedError } from '@/core/changes/ExplainedError';
import { NoResponse } from '@/core/changes/NoResponse';
import { withPressTimeout } from '@/core/changes/pressTimeout';
import { countryData } from '@/core/countries/countryData';
import { logError } from '@/core/logging/console';
import { perSession } from '@/core/session/session';
import { fetchCartToPay } from '@/customer/cart/cart';
import { watchPendingChanges } from '@/customer/cart/pendingChanges';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaCart, CorlaCartItem } from '@/records/shop/CorlaCart';
import { isAuthenticatedSelector } from '@/state/selectors/auth';
import { getData } from '@/state/selectors/cart';
import type { AppStore } from '@/state/store';
import { renewProofs } from './renewProofs';

type Store = Pick<AppStore, 'dispatch' | 'getState'>;

/** The refusal of a bag that the shop can't sell to the shopper's country. Another one can be selected. */
export class NoPrices extends ExplainedError {
  constructor() {
    super(i18n.string(keys.cart.noPrices));
  }
}

const findItem = ({ items }: CorlaCart, { id }: CorlaCartItem) => items.find((item) => item.id === id);

/** Whether a line costs more than before. If its quantity has changed, too, the prices of one piece are compared. */
const isDearer = (now: CorlaCartItem, before: CorlaCartItem): boolean =>
  now.quantity === before.quantity
    ? isMore(now.totalPrice, before.totalPrice)
    : isMore(now.variant?.price, before.variant?.price);

/** Tells what costs more than the shopper has seen: a sale or a code may have ended. */
function explainRise(seen: CorlaCart, bag: CorlaCart | undefined): string[] {
  if (!bag) return [];
  const dearer = bag.items.filter((item) => {
    const before = findItem(seen, item);
    return before && isDearer(item, before);
  });
  const isSameBag = bag.items.every((item) => findItem(seen, item)?.quantity === item.quantity);
  const hasRisen = isSameBag && isMore(bag.subtotal, seen.subtotal);
  const reasons = dearer.map(({ product }) =>
    i18n.string(keys.cart.dearer, { title: product?.title ?? i18n.string(keys.cart.unnamed) }),
  );
  return dearer.length || hasRisen ? [...reasons, i18n.string(keys.cart.hasChanged)] : [];
}

/** Whether a bag has more of something than before, such as a piece that has come late, or an unexpected currency. */
function isUnseen({ data, items, subtotal }: CorlaCart, before: CorlaCart): boolean {
  const own = countryData.get(data?.buyerIdentity.countryCode ?? '')?.currency;
  const isExpected = [own, before.subtotal?.currencyCode].includes(subtotal?.currencyCode);
  return !isExpected || items.some((item) => item.quantity > (findItem(before, item)?.quantity ?? 0));
}

/**
 * Returns the bag as it is now, in the shopper's country: since it was read last, a sale may have ended. A failure is
 * told, unless the bag has a new notice, which is told instead.
 */
async function refresh({ dispatch }: Store, hasNewNotice: () => boolean): Promise<CorlaCart | undefined> {
  try {
    const { country } = await getRequestContext();
    const { data: bag, error } = await fetchCartToPay(dispatch);
    if (!bag) throw error;
    if (bag.items.length && bag.data?.buyerIdentity.countryCode !== country) throw new NoPrices();
    await renewProofs(dispatch, bag);
    return bag;
  } catch (error) {
    if (error instanceof ExplainedError) throw error;
    logError(error);
    if (!hasNewNotice()) throw new ExplainedError(i18n.string(keys.errors.checkoutGeneric));
    return undefined;
  }
}

/** Whether the platform doesn't know the member as the bag's buyer. */
const isBuyerUnknown = ({ getState }: Store, { data, items }: CorlaCart): boolean =>
  isAuthenticatedSelector(getState()) && items.length > 0 && !data?.buyerIdentity.customer;

/** Facts that earlier presses of "Checkout" leave to the next one. */
const getEarlier = perSession(() => ({
  /** Whether the member was told that the platform doesn't know them as the bag's buyer. */
  isWarned: false,
  /** The bags that were visible at presses without a response. */
  seen: [] as readonly CorlaCart[],
}));

/**
 * Tells a member once that the platform doesn't know them, or only until their token ends: they may pay more, and miss the
 * order in their account. The next press pays all the same.
 */
function warnOfUnknownBuyer(store: Store, bag: CorlaCart, isTokenShort: boolean): void {
  const isUnknown = isBuyerUnknown(store, bag) || (isTokenShort && bag.items.length > 0);
  const earlier = getEarlier();
  const isNew = isUnknown && !earlier.isWarned;
  earlier.isWarned = isUnknown;
  if (isNew) throw new ExplainedError(i18n.string(keys.cart.unknownBuyer));
}

/**
 * Returns the bag to pay for, with the URL of its checkout: nothing else opens the bag's checkout. The checkout shows
 * the bag as the platform has it at that moment, so all changes come first, and what the shopper doesn't know yet about
 * the bag is read before the checkout covers it.
 */
export async function prepareCheckout(store: Store): Promise<CorlaCart | undefined> {
  const earlier = getEarlier();
  const seen = [...earlier.seen, getData(store.getState())].filter((bag) => bag !== undefined);
  earlier.seen = [];
  const { notices } = store.getState().cart;
  const hasNewNotice = () => store.getState().cart.notices.some((notice) => !notices.includes(notice));
  const { hasPending, settle } = watchPendingChanges();
  try {
    const isMember = isAuthenticatedSelector(store.getState());
    await withPressTimeout(async (inTime) => {
      await inTime(Promise.all([isMember && renewForPayment(), settle()]));
      // The shopper may have gone on while the token was renewed.
      await inTime(settle());
    });
    const wasTokenShort = isMember && (await endsSoon());
    const before = getData(store.getState());
    let bag = await refresh(store, hasNewNotice);
    await withPressTimeout((inTime) => inTime(settle()));
    const findRise = () => seen.flatMap((shown) => explainRise(shown, bag));
    // Without its member a bag costs more, and their new token may be there by now.
    const isTokenShort = wasTokenShort && (await endsSoon());
    const isRenewed = wasTokenShort && !isTokenShort;
    if (bag && (isRenewed || (findRise().length && isBuyerUnknown(store, bag)))) {
      bag = await refresh(store, hasNewNotice);
    }
    const rise = new Set(findRise());
    if (rise.size) throw new ExplainedError([...rise].join('\n'));
    if (!bag || hasNewNotice() || (before && isUnseen(bag, before)))
      throw new ExplainedError(i18n.string(keys.cart.hasChanged));
    warnOfUnknownBuyer(store, bag, isTokenShort);
    // The shopper may have added something meanwhile.
    return getData(store.getState());
  } catch (error) {
    if (error instanceof NoResponse) earlier.seen = seen;
    if (error instanceof NoResponse && hasPending())
      throw new ExplainedError(i18n.string(keys.cart.isChanging));
    throw error;
  }
}
