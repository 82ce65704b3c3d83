/*
 * Keeps carts in memory and provides the operations that create and change them. Each operation
 * runs through `attempt`, which collects warnings, stores the finished cart and turns a `Refusal`
 * into a user error. `change` adds the lookup of an existing cart and merges in the fields that an
 * update returns. Line changes pass through `check` one at a time, each starting from the lines
 * that the previous one left. Carts and lines are replaced by copies rather than altered, which is
 * why a refusal halfway leaves the stored cart as it was.
 */
import { randomUUID } from 'node:crypto';
import type {
  AttributeInput, CartBuyerIdentityInput, CartErrorCode, CartInput, CartLineInput, CartLineUpdateInput, CartWarningCode,
} from '@shopify/hydrogen-react/storefront-api-types';
import { titleOf } from '@services/seed/descriptions';
import { isForSale, isPreOrder } from '@services/seed/variants';
import { findVariant } from './nodes/product';
import type { Customer } from '@services/seed/customers';
import type { Scope } from './scope';
import { readId, type Store } from './store';

type Attribute = { key: string; value: string };

export type CartLine = {
  id: string;
  /** The variant's number within the store. */
  variant: number;
  quantity: number;
  attributes: readonly Attribute[];
  /**
   * Absent when the line isn't bought with a selling plan. Lines that differ only in this are kept
   * apart.
   */
  sellingPlanId?: string;
};

export type Cart = {
  id: string;
  token: string;
  key: string;
  /**
   * The store that the cart was created in. `findCart` compares it by identity, so a cart is found
   * only with that same object.
   */
  store: Store;
  createdAt: string;
  updatedAt: string;
  lines: readonly CartLine[];
  attributes: readonly Attribute[];
  /**
   * The codes as the buyer entered them, including those that aren't in `discounts`.
   */
  discountCodes: readonly string[];
  note?: string;
  buyer: { customer?: Customer; email?: string; phone?: string; countryCode?: string };
};

export type UserError = { code: CartErrorCode; field: string[]; message: string };
export type Warning = { code: CartWarningCode; target: string; message: string };
export type CartResult = { cart: Cart | null; userErrors: readonly UserError[]; warnings: readonly Warning[] };

/** Codes that the shop honours, with what they take off. */
export const discounts: Readonly<Record<string, number | undefined>> = { WELCOME10: 10, FRIENDS20: 20 };

/** A tag by which the shop sells only so many of a product to one bag. */
const limits: readonly (readonly [tag: string, most: number])[] = [['limit-quantity', 1], ['limit-quantity-two', 2]];

/**
 * Carts by their full id, which includes the key. They are lost when the process ends.
 */
const carts = new Map<string, Cart>();

/**
 * Thrown to abandon a change. `attempt` recognises this class and returns `userError`, while other
 * errors pass through it.
 */
class Refusal extends Error {
  readonly userError: UserError;

  constructor(message: string, field: string[], code: CartErrorCode = 'INVALID') {
    super(message);
    this.userError = { code, field, message };
  }
}

/**
 * Copies only the key and the value, so that `isSame` compares nothing else and the properties
 * have a fixed order in its JSON text.
 */
const toAttributes = (attributes: readonly AttributeInput[] | null | undefined): Attribute[] =>
  (attributes ?? []).map(({ key, value }) => ({ key, value }));

/**
 * Decides whether an added item joins an existing line. The order of the attributes matters,
 * because their JSON text is compared.
 */
const isSame = (one: Omit<CartLine, 'id' | 'quantity'>, other: Omit<CartLine, 'id' | 'quantity'>) =>
  one.variant === other.variant &&
  one.sellingPlanId === other.sellingPlanId &&
  JSON.stringify(one.attributes) === JSON.stringify(other.attributes);

/** Refuses what is not sold, and gives as many as there are where there are fewer than asked. */
function check(scope: Scope, lines: readonly CartLine[], changed: CartLine, place: string, warnings: Warning[]): readonly CartLine[] {
  const found = findVariant(scope, changed.variant);
  if (!found) throw new Refusal('The merchandise does not exist.', ['lines', place, 'merchandiseId']);
  const { product, variant } = found;
  const name = `${titleOf(product, scope.language)} - ${variant.size}`;
  const field = ['lines', place, 'quantity'];
  // A sold-out product is refused outright. Only a product that is still for sale can have its
  // quantity lowered further down.
  if (!isForSale(product, variant)) throw new Refusal(`The product '${name}' is already sold out.`, field);

  // The first matching tag wins, so a product with both tags is limited to 1. With neither, `most`
  // is undefined and no limit applies.
  const [, most] = limits.find(([tag]) => product.tags.includes(tag)) ?? [];
  // Counts the product over all its variants. `lines` already includes the changed line: with a
  // limit of 2, two in S plus a new one in M make 3 and are refused.
  const ofProduct = lines.filter((line) => findVariant(scope, line.variant)?.product === product);
  if (most !== undefined && ofProduct.reduce((sum, { quantity }) => sum + quantity, 0) > most) {
    throw new Refusal(`The product '${name}' has a quantity limit of ${most}.`, field);
  }

  // Pre-orders may exceed the stock. For other products, a request for 5 with a stock of 3
  // continues below and ends at 3.
  if (changed.quantity <= variant.stock || isPreOrder(product)) return lines;
  warnings.push({
    code: 'MERCHANDISE_NOT_ENOUGH_STOCK',
    target: changed.id,
    message: `Only ${variant.stock} items were added to your cart due to availability.`,
  });
  // Compares by identity, so `changed` must be the very object that the caller put into `lines`.
  return lines.map((line) => (line === changed ? { ...line, quantity: variant.stock } : line));
}

function addLines(scope: Scope, lines: readonly CartLine[], added: readonly CartLineInput[], warnings: Warning[]): readonly CartLine[] {
  // The reduction starts from the cart's lines and carries the result along, so two equal items in
  // one request end up in one line.
  return added.reduce((current, { merchandiseId, quantity, attributes, sellingPlanId }, index) => {
    const id = readId(scope.store, merchandiseId);
    const place = String(index);
    if (id?.type !== 'ProductVariant') {
      throw new Refusal(`The merchandise with id ${merchandiseId} does not exist.`, ['lines', place, 'merchandiseId']);
    }
    // An omitted quantity means 1, but an explicit 0 is refused.
    const count = quantity ?? 1;
    if (count < 1) throw new Refusal('Quantity must be greater than 0.', ['lines', place, 'quantity'], 'LESS_THAN');
    // Leaves `sellingPlanId` out entirely when none is given. `isSame` then compares undefined
    // with undefined, and the lines match.
    const wanted = { variant: id.number, attributes: toAttributes(attributes), ...(sellingPlanId && { sellingPlanId }) };
    const present = current.find((line) => isSame(line, wanted));
    // A match with a quantity of 2 and an added 1 gives 3 under the old id. Otherwise the line
    // gets a new id.
    const line = present
      ? { ...present, quantity: present.quantity + count }
      : { id: `gid://shopify/CartLine/${randomUUID()}`, quantity: count, ...wanted };
    // A new line goes to the front, while a merged one keeps its place.
    const next = present ? current.map((other) => (other === present ? line : other)) : [line, ...current];
    return check(scope, next, line, place, warnings);
  }, lines);
}

function updateLines(scope: Scope, lines: readonly CartLine[], updates: readonly CartLineUpdateInput[], warnings: Warning[]): readonly CartLine[] {
  return updates.reduce((current, update, index) => {
    const present = current.find(({ id }) => id === update.id);
    if (!present) throw new Refusal(`The merchandise line with id ${update.id} does not exist.`, ['lines', String(index), 'id'], 'INVALID_MERCHANDISE_LINE');
    // Removes the line and skips `check`, so a line can be removed even when its product is sold
    // out or no longer found.
    if (update.quantity === 0) return current.filter((line) => line !== present);
    // Null or omitted fields keep the present values. An empty list of attributes is still a list,
    // so it clears them.
    const line: CartLine = {
      ...present,
      quantity: update.quantity ?? present.quantity,
      attributes: update.attributes ? toAttributes(update.attributes) : present.attributes,
      variant: (update.merchandiseId && readId(scope.store, update.merchandiseId)?.number) || present.variant,
    };
    return check(scope, current.map((other) => (other === present ? line : other)), line, String(index), warnings);
  }, lines);
}

/**
 * Looks up the customer by token and merges the result over the buyer `before`, which is empty for
 * a new cart.
 */
async function readBuyer(scope: Scope, identity: CartBuyerIdentityInput | null | undefined, before: Cart['buyer'] = {}): Promise<Cart['buyer']> {
  const { customerAccessToken, email, phone, countryCode } = identity ?? {};
  const customer = customerAccessToken ? await scope.findCustomer(customerAccessToken) : undefined;
  if (customerAccessToken && !customer) throw new Refusal('Customer is invalid', ['buyerIdentity', 'customerAccessToken']);
  // The order sets the priority: an email given explicitly replaces the customer's. Empty values
  // are skipped and leave the earlier ones in place.
  return {
    ...before,
    ...(customer && { customer, email: customer.email }),
    ...(email && { email }),
    ...(phone && { phone }),
    ...(countryCode && { countryCode }),
  };
}

/**
 * Warns about unknown codes but returns the list unchanged. The lookup ignores case: `friends20`
 * is accepted as `FRIENDS20`.
 */
function checkCodes(codes: readonly string[], cart: string, warnings: Warning[]): readonly string[] {
  for (const code of codes) {
    if (discounts[code.toUpperCase()]) continue;
    warnings.push({ code: 'DISCOUNT_NOT_FOUND', target: cart, message: `The discount code ${code} cannot be applied.` });
  }
  return codes;
}

/** Runs a change; a refusal leaves the cart as it was and comes back as the platform's user error. */
async function attempt(change: (warnings: Warning[]) => Promise<Cart>): Promise<CartResult> {
  const warnings: Warning[] = [];
  try {
    // The change is awaited before anything is stored, so a refusal never reaches `carts.set`. The
    // new `updatedAt` replaces the one in the cart.
    const cart = { ...(await change(warnings)), updatedAt: new Date().toISOString() };
    carts.set(cart.id, cart);
    return { cart, userErrors: [], warnings };
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
    // The warnings are dropped with the change that caused them.
    return { cart: null, userErrors: [error.userError], warnings: [] };
  }
}

export function findCart({ store }: Scope, id: string): Cart | undefined {
  const cart = carts.get(id);
  return cart?.store === store ? cart : undefined;
}

/**
 * Wraps an update of an existing cart. The update returns just the fields to replace, so the id
 * stays and `attempt` overwrites the same entry.
 */
const change = (scope: Scope, cartId: string, update: (cart: Cart, warnings: Warning[]) => Partial<Cart> | Promise<Partial<Cart>>) =>
  attempt(async (warnings) => {
    const cart = findCart(scope, cartId);
    if (!cart) throw new Refusal('The specified cart does not exist.', ['cartId']);
    return { ...cart, ...(await update(cart, warnings)) };
  });

export const createCart = (scope: Scope, input: CartInput) =>
  attempt(async (warnings) => {
    const token = randomUUID().replaceAll('-', '');
    const key = randomUUID().replaceAll('-', '');
    const id = `gid://shopify/Cart/${token}?key=${key}`;
    const now = new Date().toISOString();
    // Lines come first, so a refused line ends the creation before the customer is looked up.
    return {
      id, token, key, createdAt: now, updatedAt: now,
      store: scope.store,
      lines: addLines(scope, [], input.lines ?? [], warnings),
      attributes: toAttributes(input.attributes),
      discountCodes: checkCodes(input.discountCodes ?? [], id, warnings),
      buyer: await readBuyer(scope, input.buyerIdentity),
      ...(input.note && { note: input.note }),
    };
  });

export const addCartLines = (scope: Scope, cartId: string, lines: readonly CartLineInput[]) =>
  change(scope, cartId, (cart, warnings) => ({ lines: addLines(scope, cart.lines, lines, warnings) }));

export const updateCartLines = (scope: Scope, cartId: string, lines: readonly CartLineUpdateInput[]) =>
  change(scope, cartId, (cart, warnings) => ({ lines: updateLines(scope, cart.lines, lines, warnings) }));

/**
 * Expresses a removal as a quantity of 0. One unknown or repeated id refuses the whole request,
 * and no line is removed.
 */
export const removeCartLines = (scope: Scope, cartId: string, lineIds: readonly string[]) =>
  change(scope, cartId, (cart, warnings) => ({
    lines: updateLines(scope, cart.lines, lineIds.map((id) => ({ id, quantity: 0 })), warnings),
  }));

export const updateCartBuyer = (scope: Scope, cartId: string, identity: CartBuyerIdentityInput) =>
  change(scope, cartId, async ({ buyer }) => ({ buyer: await readBuyer(scope, identity, buyer) }));

export const updateCartCodes = (scope: Scope, cartId: string, codes: readonly string[]) =>
  change(scope, cartId, (cart, warnings) => ({ discountCodes: checkCodes(codes, cart.id, warnings) }));

export const updateCartNote = (scope: Scope, cartId: string, note: string) => change(scope, cartId, () => ({ note }));

export const updateCartAttributes = (scope: Scope, cartId: string, attributes: readonly AttributeInput[]) =>
  change(scope, cartId, () => ({ attributes: toAttributes(attributes) }));
