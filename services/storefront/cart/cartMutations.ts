/*
 * Builds the cart mutations for one request. Each mutation ends in `save`, which stamps and stores
 * the cart and turns a `CartRefusal` into a user error. Changes to an existing cart go through
 * `update`, which first drops an expired buyer, then runs the change on the saved cart and merges
 * the returned fields into a fresh read of it. Since changes return new values instead of altering
 * the cart, nothing is stored until the whole mutation has succeeded.
 */
import { randomUUID } from 'node:crypto';
import type {
  CartBuyerIdentityInput,
  MutationCartAttributesUpdateArgs,
  MutationCartBuyerIdentityUpdateArgs,
  MutationCartCreateArgs,
  MutationCartDiscountCodesUpdateArgs,
  MutationCartLinesAddArgs,
  MutationCartLinesRemoveArgs,
  MutationCartLinesUpdateArgs,
  MutationCartNoteUpdateArgs,
} from '@shopify/hydrogen-react/storefront-api-types';
import type { RequestContext } from '../context';
import { cartNode } from '../nodes/cart';
import { type Cart, CartRefusal, toAttributes, type Warning } from './cart';
import { addLines, limitAllToStock, updateLines } from './cartLines';
import { clearExpiredBuyerIdentity, discounts, findBuyer, findCart, saveCart } from './carts';

/**
 * Merges the given identity into the current buyer. A token without a matching account refuses the
 * mutation.
 */
async function readBuyer(
  { session }: RequestContext,
  identity: CartBuyerIdentityInput | null | undefined,
  current: Cart['buyer'],
): Promise<Cart['buyer']> {
  const { customerAccessToken, email, phone, countryCode } = identity ?? {};
  const account = customerAccessToken ? await findBuyer(session, customerAccessToken) : undefined;
  if (customerAccessToken && !account)
    throw new CartRefusal('Customer is invalid', ['buyerIdentity', 'customerAccessToken']);
  // Later entries win: an explicit `email` replaces the account's, which replaces the current one.
  // Null and empty values are skipped, so a field can't be cleared this way.
  return {
    ...current,
    ...(customerAccessToken &&
      account && { customer: { account, accessToken: customerAccessToken }, email: account.email }),
    ...(email && { email }),
    ...(phone && { phone }),
    ...(countryCode && { countryCode }),
  };
}

/**
 * Unknown codes only cause a warning and stay in the list, where pricing counts them as 0 percent.
 * Case is ignored, so `welcome10` is found as `WELCOME10`.
 */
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

/** The schema's mutations for carts. */
export function createCartMutations(context: RequestContext) {
  /** Saves a cart. If it is refused, the saved one stays unchanged, and the refusal is returned as a user error. */
  async function save(createCart: (warnings: Warning[]) => Promise<Cart>) {
    const warnings: Warning[] = [];
    try {
      // `updatedAt` comes last so that it replaces the value that `createCart` returned.
      const cart = { ...(await createCart(warnings)), updatedAt: new Date().toISOString() };
      saveCart(cart);
      return { cart: cartNode(context, cart), userErrors: [], warnings };
    } catch (error) {
      // Only refusals become user errors. Other errors go on to the caller. Warnings gathered
      // before a refusal are dropped, because they describe a change that wasn't saved.
      if (!(error instanceof CartRefusal)) throw error;
      return { cart: null, userErrors: [error.userError], warnings: [] };
    }
  }

  /** Replaces the fields of a cart that `change` returns. */
  const update = (
    cartId: string,
    change: (cart: Cart, warnings: Warning[]) => Partial<Cart> | Promise<Partial<Cart>>,
  ) =>
    save(async (warnings) => {
      // Must finish before the cart is read, or the change would start from a buyer whose token
      // has expired.
      await clearExpiredBuyerIdentity(context, cartId);
      const readCart = () => {
        const cart = findCart(context, cartId);
        if (!cart) throw new CartRefusal('The specified cart does not exist.', ['cartId']);
        return cart;
      };
      const changed = await change(readCart(), warnings);
      // The cart may have been paid or changed during the mutation, so only its own fields are replaced.
      return { ...readCart(), ...changed };
    });

  return {
    cartCreate: ({ input }: MutationCartCreateArgs) =>
      save(async (warnings) => {
        const { attributes, buyerIdentity, discountCodes, lines, note } = input ?? {};
        const [token, key] = [randomUUID().replaceAll('-', ''), randomUUID().replaceAll('-', '')];
        // The id is also the key under which the cart is saved. The checkout rebuilds it from the
        // token and the key in its URL, so both must keep this format.
        const id = `gid://shopify/Cart/${token}?key=${key}`;
        const now = new Date().toISOString();
        return {
          id,
          token,
          key,
          createdAt: now,
          updatedAt: now,
          store: context.store,
          lines: addLines(context, [], lines ?? [], warnings),
          attributes: toAttributes(attributes),
          discountCodes: checkCodes(discountCodes ?? [], id, warnings),
          buyer: await readBuyer(context, buyerIdentity, { countryCode: context.country }),
          ...(note && { note }),
        };
      }),

    cartLinesAdd: ({ cartId, lines }: MutationCartLinesAddArgs) =>
      update(cartId, (cart, warnings) => ({ lines: addLines(context, cart.lines, lines, warnings) })),
    cartLinesUpdate: ({ cartId, lines }: MutationCartLinesUpdateArgs) =>
      update(cartId, (cart, warnings) => ({ lines: updateLines(context, cart.lines, lines, warnings) })),
    cartLinesRemove: ({ cartId, lineIds }: MutationCartLinesRemoveArgs) =>
      update(cartId, (cart, warnings) => {
        // Removal is an update to a quantity of 0. An unknown id therefore refuses the whole
        // request, and so does an id that is listed twice, since its line is gone by the second
        // time.
        const removals = lineIds.map((id) => ({ id, quantity: 0 }));
        return { lines: updateLines(context, cart.lines, removals, warnings) };
      }),

    cartBuyerIdentityUpdate: ({ cartId, buyerIdentity }: MutationCartBuyerIdentityUpdateArgs) =>
      update(cartId, async (cart, warnings) => {
        const buyer = await readBuyer(context, buyerIdentity, cart.buyer);
        // The lines may have changed while the buyer was checked.
        const { lines } = findCart(context, cartId) ?? cart;
        // Lowers the lines to the current stock as well, so this mutation can return stock
        // warnings although it was only given a buyer.
        return { buyer, lines: limitAllToStock(context, lines, warnings) };
      }),
    // Replaces the whole list of codes, so null or an empty list removes them all.
    cartDiscountCodesUpdate: ({ cartId, discountCodes }: MutationCartDiscountCodesUpdateArgs) =>
      update(cartId, (_cart, warnings) => ({
        discountCodes: checkCodes(discountCodes ?? [], cartId, warnings),
      })),
    cartNoteUpdate: ({ cartId, note }: MutationCartNoteUpdateArgs) => update(cartId, () => ({ note })),
    cartAttributesUpdate: ({ cartId, attributes }: MutationCartAttributesUpdateArgs) =>
      update(cartId, () => ({ attributes: toAttributes(attributes) })),
  };
}
