import type { Session } from '@services/core/testSessions';
import { type Account, findAccount } from '@services/customerAccount/accounts';
import { findCustomerByToken } from '@services/identity/identity';
import type { RequestContext } from '../context';
import { findAccountByToken } from '../customers/tokens';
import type { Cart } from './cart';

/** The valid discount codes with their percentages. */
export const discounts: Readonly<Record<string, number | undefined>> = { WELCOME10: 10, FRIENDS20: 20 };

/** The carts of all stores. They are stored in memory only. */
const carts = new Map<string, Cart>();

export function findCart({ store }: Pick<RequestContext, 'store'>, id: string): Cart | undefined {
  const cart = carts.get(id);
  return cart?.store.host === store.host && !store.changes.expiredCarts?.includes(id) ? cart : undefined;
}

export function saveCart(cart: Cart): void {
  carts.set(cart.id, cart);
}

/** Returns the customer of a valid token, from the storefront or the identity service. */
export async function findBuyer(session: Session, accessToken: string): Promise<Account | undefined> {
  const account = findAccountByToken(session, accessToken);
  if (account) return account;
  const customer = await findCustomerByToken(accessToken);
  return customer && findAccount(session, customer);
}

/** Removes a cart's buyer if their token has expired. */
export async function clearExpiredBuyerIdentity(
  context: Pick<RequestContext, 'store' | 'session'>,
  id: string,
): Promise<void> {
  const token = findCart(context, id)?.buyer.customer?.accessToken;
  if (!token || (await findBuyer(context.session, token))) return;
  // The cart may have changed while the token was checked.
  const cart = findCart(context, id);
  if (cart?.buyer.customer?.accessToken !== token) return;
  const { customer: _customer, email: _email, ...buyer } = cart.buyer;
  saveCart({ ...cart, buyer });
}

const paidCartIds = new Set<string>();

/** Removes a cart that has become an order. */
export function closeCart({ id }: Cart): void {
  carts.delete(id);
  paidCartIds.add(id);
}

export const isPaid = (id: string): boolean => paidCartIds.has(id);
