import { isTokenExpiringSoon, renewForPayment } from '@/commerce/customer-account/session';
import { getRequestContext } from '@/commerce/storefront/requestContext';
import { ExplainedError } from '@/core/changes/ExplainedError';
import { NoResponseError } from '@/core/changes/NoResponseError';
import { withPressTimeout } from '@/core/changes/queueChange';
import { countryData } from '@/core/countries/countryData';
import { logError } from '@/core/logging/console';
import { perSession } from '@/core/session/session';
import { isHigherPrice } from '@/core/utilities/money';
import { fetchCartForCheckout } from '@/customer/cart/cart';
import { watchPendingChanges } from '@/customer/cart/pendingChanges';
import { i18n, keys } from '@/i18n/i18n';
import type { CartNotice, CorlaCart, CorlaCartItem } from '@/records/shop/CorlaCart';
import { isAuthenticatedSelector } from '@/state/selectors/auth';
import { getCart } from '@/state/selectors/cart';
import { store } from '@/state/store';
import { renewAppCheckTokens } from './renewAppCheckTokens';

/**
 * Thrown if the shop doesn't sell the bag's products to the shopper's country. The shopper can select another country.
 */
export class NoPricesError extends ExplainedError {
  constructor() {
    super(i18n.string(keys.cart.noPrices));
  }
}

const findItem = ({ items }: CorlaCart, { id }: CorlaCartItem) => items.find((item) => item.id === id);

/** Returns whether a line costs more than before. If its quantity has changed, the unit prices are compared. */
const isMoreExpensive = (current: CorlaCartItem, previous: CorlaCartItem): boolean =>
  current.quantity === previous.quantity
    ? isHigherPrice(current.totalPrice, previous.totalPrice)
    : isHigherPrice(current.variant?.price, previous.variant?.price);

/**
 * Returns messages if products, or only the subtotal, cost more than in the bag that the shopper saw, for example after
 * a sale has ended.
 */
function getPriceIncreaseMessages(previousBag: CorlaCart, bag: CorlaCart | undefined): string[] {
  if (!bag) return [];
  const pricierItems = bag.items.filter((item) => {
    const previousItem = findItem(previousBag, item);
    return previousItem && isMoreExpensive(item, previousItem);
  });
  const isSameBag = bag.items.every((item) => findItem(previousBag, item)?.quantity === item.quantity);
  const hasSubtotalIncreased = isSameBag && isHigherPrice(bag.subtotal, previousBag.subtotal);
  const reasons = pricierItems.map(({ product }) =>
    i18n.string(keys.cart.dearer, { title: product?.title ?? i18n.string(keys.cart.unnamed) }),
  );
  return pricierItems.length || hasSubtotalIncreased ? [...reasons, i18n.string(keys.cart.hasChanged)] : [];
}

/** Returns whether a bag has more items than before, such as one that was added late, or an unexpected currency. */
function hasUnexpectedChanges({ data, items, subtotal }: CorlaCart, previousBag: CorlaCart): boolean {
  const localCurrency = countryData.get(data?.buyerIdentity.countryCode ?? '')?.currency;
  const isExpected = [localCurrency, previousBag.subtotal?.currencyCode].includes(subtotal?.currencyCode);
  return !isExpected || items.some((item) => item.quantity > (findItem(previousBag, item)?.quantity ?? 0));
}

/**
 * Returns the current bag, in the shopper's country: a sale may have ended since it was last loaded. Throws after a
 * failure, unless the bag has a new notice, which is shown instead.
 */
async function fetchBagForCheckout(hasNewNotice: () => boolean): Promise<CorlaCart | undefined> {
  try {
    const { country } = await getRequestContext();
    const { data: bag, error } = await fetchCartForCheckout();
    if (!bag) throw error;
    if (bag.items.length && bag.data?.buyerIdentity.countryCode !== country) throw new NoPricesError();
    await renewAppCheckTokens(bag);
    return bag;
  } catch (error) {
    if (error instanceof ExplainedError) throw error;
    logError(error);
    if (!hasNewNotice()) throw new ExplainedError(i18n.string(keys.errors.checkoutGeneric));
    return undefined;
  }
}

/** Returns whether the platform doesn't recognize the member as the bag's buyer. */
const isBuyerUnknown = ({ data, items }: CorlaCart): boolean =>
  isAuthenticatedSelector(store.getState()) && items.length > 0 && !data?.buyerIdentity.customer;

/** State kept between presses of "Checkout". */
const getPressState = perSession(() => ({
  /** Whether the member was warned that the platform doesn't recognize them as the bag's buyer. */
  isWarned: false,
  /** The bags that were visible at presses that timed out, and the notices at the first of these presses. */
  seenBags: [] as readonly CorlaCart[],
  seenNotices: undefined as readonly CartNotice[] | undefined,
}));

/**
 * Warns a member once if the platform doesn't recognize them, or only until their token expires: they may pay more, and
 * miss the order in their account. The next press continues regardless.
 */
function warnOfUnknownBuyer(bag: CorlaCart, isTokenExpiring: boolean): void {
  const isUnknown = isBuyerUnknown(bag) || (isTokenExpiring && bag.items.length > 0);
  const pressState = getPressState();
  const isNewWarning = isUnknown && !pressState.isWarned;
  pressState.isWarned = isUnknown;
  if (isNewWarning) throw new ExplainedError(i18n.string(keys.cart.unknownBuyer));
}

/**
 * Returns the bag to pay for, with the URL of its checkout. Every checkout of the bag must come from here: the checkout
 * shows the platform's current bag, so pending changes are sent first, and the shopper sees what has changed before the
 * checkout covers it.
 */
export async function prepareCheckout(): Promise<CorlaCart | undefined> {
  const pressState = getPressState();
  const seenBags = [...pressState.seenBags, getCart(store.getState())].filter((bag) => bag !== undefined);
  const notices = pressState.seenNotices ?? store.getState().cart.notices;
  Object.assign(pressState, { seenBags: [], seenNotices: undefined });
  const hasNewNotice = () => store.getState().cart.notices.some((notice) => !notices.includes(notice));
  const { hasPending, settle } = watchPendingChanges();
  try {
    const isMember = isAuthenticatedSelector(store.getState());
    await withPressTimeout(async () => {
      await Promise.all([isMember && renewForPayment(), settle()]);
      // The shopper may have made further changes while the token was renewed.
      await settle();
    });
    const wasTokenExpiring = isMember && (await isTokenExpiringSoon());
    const loadedBag = getCart(store.getState());
    let bag = await fetchBagForCheckout(hasNewNotice);
    await withPressTimeout(settle);
    const findPriceIncreases = () => seenBags.flatMap((seenBag) => getPriceIncreaseMessages(seenBag, bag));
    // Prices may be higher because the member isn't recognized, and a new token may have arrived by now.
    const isTokenExpiring = wasTokenExpiring && (await isTokenExpiringSoon());
    const isRenewed = wasTokenExpiring && !isTokenExpiring;
    if (bag && (isRenewed || (findPriceIncreases().length && isBuyerUnknown(bag)))) {
      bag = await fetchBagForCheckout(hasNewNotice);
    }
    const priceIncreases = new Set(findPriceIncreases());
    if (priceIncreases.size) throw new ExplainedError([...priceIncreases].join('\n'));
    if (!bag || hasNewNotice() || (loadedBag && hasUnexpectedChanges(bag, loadedBag)))
      throw new ExplainedError(i18n.string(keys.cart.hasChanged));
    warnOfUnknownBuyer(bag, isTokenExpiring);
    // The shopper may have added a product while the bag was refreshed.
    return getCart(store.getState());
  } catch (error) {
    if (error instanceof NoResponseError) Object.assign(pressState, { seenBags, seenNotices: notices });
    if (error instanceof NoResponseError && hasPending())
      throw new ExplainedError(i18n.string(keys.cart.isChanging));
    throw error;
  }
}
