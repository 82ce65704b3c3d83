import { randomUUID } from 'node:crypto';
import type {
  AttributeInput,
  CartBuyerIdentityInput,
  CartInput,
  CartLineInput,
  CartLineUpdateInput,
} from '@shopify/hydrogen-react/storefront-api-types';
import type { RequestContext } from '../scope';
import { type Cart, CartRefusal, type CartResult, toAttributes, type Warning } from './cart';
import { addLines, limitAllToStock, updateLines } from './cartLines';

/** The valid discount codes with their percentages. */
export const discounts: Readonly<Record<string, number | undefined>> = { WELCOME10: 10, FRIENDS20: 20 };

/** The carts of all stores. They are stored in memory only. */
const carts = new Map<string, Cart>();

async function readBuyer(
  scope: RequestContext,
  identity: CartBuyerIdentityInput | null | undefined,
  current: Cart['buyer'],
): Promise<Cart['buyer']> {
  const { customerAccessToken, email, phone, countryCode } = identity ?? {};
  const account = customerAccessToken ? await scope.findAccount(customerAccessToken) : undefined;
  if (customerAccessToken && !account)
    throw new CartRefusal('Customer is invalid', ['buyerIdentity', 'customerAccessToken']);
  return {
    ...current,
    ...(customerAccessToken &&
      account && { customer: { account, accessToken: customerAccessToken }, email: account.email }),
    ...(email && { email }),
    ...(phone && { phone }),
    ...(countryCode && { countryCode }),
  };
}

function checkCodes(codes: readonly string[], cart: string, warnings: Warning[]): readonly string[] {
  for (const code of codes) {
    if (discounts[code.toUpperCase()]) continue;
    warnings.push({
      code: 'DISCOUNT_NOT_FOUND',
      target: cart,
      message: `The discount code ${code} cannot be applied.`,
    });
  }
  return codes;
}

/**
 * Runs a mutation of a cart. If it is refused, the cart stays unchanged, and the refusal is returned as a user error.
 */
async function runMutation(mutate: (warnings: Warning[]) => Promise<Cart>): Promise<CartResult> {
  const warnings: Warning[] = [];
  try {
    const cart = { ...(await mutate(warnings)), updatedAt: new Date().toISOString() };
    carts.set(cart.id, cart);
    return { cart, userErrors: [], warnings };
  } catch (error) {
    if (!(error instanceof CartRefusal)) throw error;
    return { cart: null, userErrors: [error.userError], warnings: [] };
  }
}

export function findCart({ store }: Pick<RequestContext, 'store'>, id: string): Cart | undefined {
  const cart = carts.get(id);
  return cart?.store.host === store.host && !store.expiredCarts?.includes(id) ? cart : undefined;
}

/** Removes a cart's buyer if their token has expired. */
export async function clearExpiredBuyerIdentity(
  scope: Pick<RequestContext, 'store' | 'findAccount'>,
  id: string,
): Promise<void> {
  const token = findCart(scope, id)?.buyer.customer?.accessToken;
  if (!token || (await scope.findAccount(token))) return;
  // The cart may have changed while the token was checked.
  const cart = findCart(scope, id);
  if (cart?.buyer.customer?.accessToken !== token) return;
  const { customer: _customer, email: _email, ...buyer } = cart.buyer;
  carts.set(id, { ...cart, buyer });
}

const paidCartIds = new Set<string>();

/** Removes a cart that has become an order. */
export function closeCart({ id }: Cart): void {
  carts.delete(id);
  paidCartIds.add(id);
}

export const isPaid = (id: string): boolean => paidCartIds.has(id);

const updateCart = (
  scope: RequestContext,
  cartId: string,
  update: (cart: Cart, warnings: Warning[]) => Partial<Cart> | Promise<Partial<Cart>>,
) =>
  runMutation(async (warnings) => {
    await clearExpiredBuyerIdentity(scope, cartId);
    const readCart = () => {
      const cart = findCart(scope, cartId);
      if (!cart) throw new CartRefusal('The specified cart does not exist.', ['cartId']);
      return cart;
    };
    const changed = await update(readCart(), warnings);
    // The cart may have been paid or changed during the mutation, so only its own fields are replaced.
    return { ...readCart(), ...changed };
  });

export const createCart = (scope: RequestContext, input: CartInput) =>
  runMutation(async (warnings) => {
    const token = randomUUID().replaceAll('-', '');
    const key = randomUUID().replaceAll('-', '');
    const id = `gid://shopify/Cart/${token}?key=${key}`;
    const now = new Date().toISOString();
    return {
      id,
      token,
      key,
      createdAt: now,
      updatedAt: now,
      store: scope.store,
      lines: addLines(scope, [], input.lines ?? [], warnings),
      attributes: toAttributes(input.attributes),
      discountCodes: checkCodes(input.discountCodes ?? [], id, warnings),
      buyer: await readBuyer(scope, input.buyerIdentity, { countryCode: scope.country }),
      ...(input.note && { note: input.note }),
    };
  });

export const addCartLines = (scope: RequestContext, cartId: string, lines: readonly CartLineInput[]) =>
  updateCart(scope, cartId, (cart, warnings) => ({ lines: addLines(scope, cart.lines, lines, warnings) }));

export const updateCartLines = (
  scope: RequestContext,
  cartId: string,
  lines: readonly CartLineUpdateInput[],
) =>
  updateCart(scope, cartId, (cart, warnings) => ({ lines: updateLines(scope, cart.lines, lines, warnings) }));

export const removeCartLines = (scope: RequestContext, cartId: string, lineIds: readonly string[]) =>
  updateCart(scope, cartId, (cart, warnings) => ({
    lines: updateLines(
      scope,
      cart.lines,
      lineIds.map((id) => ({ id, quantity: 0 })),
      warnings,
    ),
  }));

export const updateCartBuyer = (scope: RequestContext, cartId: string, identity: CartBuyerIdentityInput) =>
  updateCart(scope, cartId, async (cart, warnings) => {
    const buyer = await readBuyer(scope, identity, cart.buyer);
    // The lines may have changed while the buyer was checked.
    const { lines } = findCart(scope, cartId) ?? cart;
    return { buyer, lines: limitAllToStock(scope, lines, warnings) };
  });

export const updateCartCodes = (scope: RequestContext, cartId: string, codes: readonly string[]) =>
  updateCart(scope, cartId, (cart, warnings) => ({ discountCodes: checkCodes(codes, cart.id, warnings) }));

export const updateCartNote = (scope: RequestContext, cartId: string, note: string) =>
  updateCart(scope, cartId, () => ({ note }));

export const updateCartAttributes = (
  scope: RequestContext,
  cartId: string,
  attributes: readonly AttributeInput[],
) => updateCart(scope, cartId, () => ({ attributes: toAttributes(attributes) }));
