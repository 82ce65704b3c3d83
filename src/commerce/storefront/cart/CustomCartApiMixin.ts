import { runMiddleware } from '@framework/commerce-datasource/base/runMiddleware';
import {
  type CartPayload,
  isCartLost,
  type SuccessfulCartPayload,
} from '@framework/commerce-datasource/cart/cartPayload';
import type { Constructor } from '@framework/commerce-datasource/mixin';
import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import type { LegacyCart } from '@framework/commerce-datasource/records/LegacyCart';
import { ShopifyAPIError } from '@framework/commerce-datasource/records/ShopifyAPIError';
import { runExclusive } from '@framework/storage/runExclusive';
import type { CartLineInput, CartLineUpdateInput } from '@framework/storefront-api/schema.generated';
import { isAxiosError } from 'axios';
import { confirmChange } from '@/core/changes/confirmChange';
import { inTurn } from '@/core/changes/inTurn';
import { NoAnswer } from '@/core/changes/NoAnswer';
import { logSentryError } from '@/core/logging/crashReports';
import { during } from '@/core/session/session';
import { hasShrunk, type IsMadeIn, readLines, watchAddition, watchQuantity, watchUpdates } from './bagLines';
import { getBuyer, getBuyerName, isSignedIn } from './buyerIdentity';
import type { CartReader, CartWithSource } from './CartReadingMixin';
import { clearSlots } from './cartSlots';
import { createLineAttributes } from './lineAttributes';
import { handleShopifyErrors, ShopifyError } from './ShopifyError';
import { isShortage } from './shortages';
import { splitBySale } from './splitBySale';
import { readCartId, writeCartId } from './storedCart';

type Headers = Readonly<Record<string, string>>;
type Answer = { payload: CartPayload | null | undefined; headers?: Headers };

type Change = {
  cartId: string;
  /** What to say when it is refused. */
  message: string;
  isMadeIn: IsMadeIn;
  /** Names something that is put in, and must not get in twice. */
  addition?: string;
  /** Names a line whose quantity is set. */
  setting?: string;
  send: () => Promise<Answer>;
};

/** The line in which the changes of the bag wait for one another. */
const BAG = 'bag';

const REPORT_NAME = 'add-to-cart';
const NOTHING_ADDED = 'Item count unchanged after adding product to cart.';
const NO_BUYER_WHILE_SIGNED_IN =
  'Cart is missing buyer identity while signed in, cached cart ID will be invalidated.';
const BUYER_WHILE_SIGNED_OUT =
  'Cart has buyer identity while signed out, cached cart ID will be invalidated.';

/** Reports name the buyer by id alone. */
function reportCart(message: string, cart: CartApiObjectFragment): void {
  const { customer } = cart.buyerIdentity;
  const buyerIdentity = { customer: customer && { id: customer.id } };
  logSentryError(new Error(message), REPORT_NAME, { data: { cart: { ...cart, buyerIdentity } } });
}

const isLoss = (error: unknown): boolean => error instanceof ShopifyError && isCartLost(error.userErrors);

/**
 * The app's own rules for the bag: whom it belongs to, what its lines carry, and that none of them gets lost. Its
 * changes are made one after another.
 */
export const CustomCartApiMixin = <T extends Constructor<CartReader>>(Parent: T) =>
  class CustomCartApi extends Parent {
    /** How many changes the platform has made. */
    _changes = 0;
    /** How often the shopper has set a quantity, and so seen what the bag holds. */
    _looks = 0;
    /** Bags that have expired, and whose lines are in another one. */
    readonly _refilled = new Set<string>();

    async getBuyerIdentityToken(): Promise<string | undefined> {
      return isSignedIn() ? this.getCustomerToken() : undefined;
    }

    /** A bag that the platform has lost keeps its id until there is another one in its place. */
    override assertSuccessfulCartResponse(
      message: string,
      payload: CartPayload | null | undefined,
      headers?: Headers,
    ): asserts payload is SuccessfulCartPayload {
      if (payload?.cart && payload.userErrors.length === 0) {
        this._changes += 1;
        return;
      }
      handleShopifyErrors(payload?.userErrors, message, headers);
      throw new ShopifyAPIError(message);
    }

    override async getCartId(): Promise<string | undefined> {
      return readCartId(await getBuyerName());
    }

    override async setCartId(cartId?: string): Promise<void> {
      if (cartId) await writeCartId(cartId, await getBuyerName());
      else await clearSlots(undefined, [getBuyer()]);
    }

    /** A bag whose buyer doesn't fit who is signed in is given up. */
    override async fetchCart(): Promise<CartWithSource> {
      const changes = this._changes;
      const id = await this.getCartId();
      const cart = id && (await during(this.readCart(id)));
      // What was read may be older than what a change has answered meanwhile.
      if (changes !== this._changes) return this.fetchCart();
      if (!cart) {
        this._loseBag(id);
        return { items: [] };
      }
      const hasBuyer = Boolean(cart.buyerIdentity.customer);
      if (hasBuyer === isSignedIn()) {
        const bag = this.toBag({ cart, warnings: [] });
        return runMiddleware<LegacyCart>(cart, bag, this.middleware?.fetchCart);
      }
      reportCart(hasBuyer ? BUYER_WHILE_SIGNED_OUT : NO_BUYER_WHILE_SIGNED_IN, cart);
      await clearSlots(id);
      return { items: [] };
    }

    override async addToCart(
      merchandiseId: string,
      quantity?: number,
      attachCheckoutToken = false,
    ): Promise<CartWithSource> {
      try {
        return await runExclusive(BAG, async () => {
          const attributes = await createLineAttributes(attachCheckoutToken);
          const lines = [{ attributes, merchandiseId, quantity: quantity || 1 }];
          const cartId = await this.getCartId();
          const payload = await (cartId ? this.addToExistingCart(cartId, lines) : this.addToNewCart(lines));
          return runMiddleware<LegacyCart>(payload.cart, this.toBag(payload), this.middleware?.addToCart);
        });
      } catch (error) {
        logSentryError(error, REPORT_NAME);
        throw error;
      }
    }

    override async addToNewCart(lines: CartLineInput[]): Promise<SuccessfulCartPayload> {
      const buyerIdentity = { customerAccessToken: await this.getBuyerIdentityToken() };
      const variables = { input: { lines, buyerIdentity }, ...this.cartVariables };
      const making = confirmChange({
        change: () => this.sdk.cartApiObjectCreate(variables),
        isUnknown: (error) => isAxiosError(error) && !error.response,
        // Without its id nobody finds it: the next try makes another one.
        read: () => Promise.reject(new NoAnswer()),
      });
      // Whoever uses the app then must not get the bag of a customer who has left.
      const { data, headers } = await during(making);
      const payload = data.cartCreate;
      const message = 'Unable to add to new cart';
      this.assertSuccessfulCartResponse(message, payload, headers);
      await this.setCartId(payload.cart.id);
      if (!payload.cart.lines.edges.length) {
        handleShopifyErrors(payload.warnings.filter(isShortage), message, headers);
      }
      return payload;
    }

    /**
     * A bag that the platform has lost was paid for, or has expired. Only its own checkout can tell, so nothing of it goes
     * into another one before that.
     */
    _loseBag(cartId?: string): void {
      const lost = this._known;
      this._known = undefined;
      if (lost?.lines.length && lost.cartId === cartId) {
        this._getNotices().push({ reason: 'gone', lineId: lost.cartId });
      }
    }

    /** What lay in a bag that has expired unpaid goes into the one that the shopper has now, or into a new one. */
    refill(expired: CartApiObjectFragment): Promise<CartWithSource> {
      return runExclusive(BAG, async () => {
        // A checkout may say twice that it has expired.
        if (this._refilled.has(expired.id)) return this.fetchCart();
        const lines = readLines(expired);
        const sold = await this._findSold(lines.map(({ merchandiseId }) => merchandiseId));
        const { notices, wanted } = splitBySale(lines, sold);
        const cartId = await this.getCartId();
        const hasOther = cartId !== undefined && cartId !== expired.id;
        if (wanted.length) {
          const add = hasOther ? this.addToExistingCart(cartId, wanted) : this.addToNewCart(wanted);
          this.toBag(await add);
          notices.unshift({ reason: 'refilled', lineId: expired.id });
        } else if (!hasOther) await this.setCartId();
        this._refilled.add(expired.id);
        this._getNotices().push(...notices);
        return this.fetchCart();
      });
    }

    /** A bag that the platform has lost is replaced. */
    override async addToExistingCart(cartId: string, lines: CartLineInput[]): Promise<SuccessfulCartPayload> {
      const variables = { lines, cartId, ...this.cartVariables };
      const ids = lines.map(({ merchandiseId }) => merchandiseId);
      try {
        return await this._change({
          addition: `bag ${cartId} ${this._looks} ${ids.join()}`,
          cartId,
          message: 'Unable to add to existing cart',
          isMadeIn: watchAddition(await this.getLines(cartId), ids),
          send: async () => {
            const { data, headers } = await this.sdk.cartApiLinesAdd(variables);
            return { payload: data.cartLinesAdd, headers };
          },
        });
      } catch (error) {
        if (!isLoss(error)) throw error;
        this._loseBag(cartId);
        return this.addToNewCart(lines);
      }
    }

    override updateCartItemQty(lineId: string, quantity: number): Promise<CartWithSource> {
      return this._setQuantity(lineId, quantity, async (cartId) => {
        const variables = { cartId, lines: [{ id: lineId, quantity }], ...this.cartVariables };
        return { payload: (await this.sdk.cartApiLinesUpdate(variables)).cartLinesUpdate };
      });
    }

    override removeCartItem(lineId: string): Promise<CartWithSource> {
      return this._setQuantity(lineId, 0, async (cartId) => {
        const variables = { cartId, ids: [lineId], ...this.cartVariables };
        return { payload: (await this.sdk.cartApiLinesRemove(variables)).cartLinesRemove };
      });
    }

    /** Of several wishes for one line that come quickly, the last one counts. */
    _setQuantity(
      lineId: string,
      quantity: number,
      send: (cartId: string) => Promise<Answer>,
    ): Promise<CartWithSource> {
      const message = 'Unable to update cart item quantity';
      const change = async () => {
        const cartId = await this.getCartId();
        if (!cartId) throw new ShopifyAPIError(message);
        const isMadeIn = watchQuantity(await this.getLines(cartId), lineId, quantity);
        const payload = await this._change({
          cartId,
          message,
          isMadeIn,
          setting: lineId,
          send: () => send(cartId),
        });
        this._looks += 1;
        return this.toBag(payload);
      };
      return inTurn(`bag line ${lineId}`, change, BAG);
    }

    /** Changes several lines at once; nothing happens without a bag. */
    updateCartItems(lines: CartLineUpdateInput[]): Promise<CartWithSource | undefined> {
      return runExclusive(BAG, async () => {
        const cartId = await this.getCartId();
        if (!cartId) return undefined;
        const variables = { cartId, lines, ...this.cartVariables };
        const updating = this._change({
          cartId,
          message: 'Unable to update cart items',
          isMadeIn: watchUpdates(lines),
          send: async () => ({ payload: (await this.sdk.cartApiLinesUpdate(variables)).cartLinesUpdate }),
        });
        const payload = await updating.catch((error) => {
          if (isLoss(error)) return undefined;
          throw error;
        });
        return payload && this.toBag(payload);
      });
    }

    /** Ends when the changes that were asked for before it have ended. */
    settle(): Promise<void> {
      return runExclusive(BAG, async () => {});
    }

    /** A refusal, too, tells what the bag holds. What it has lost is named there; the press is told the rest. */
    _followRefusal({ cart, warnings }: SuccessfulCartPayload): void {
      const before = this._known?.lines ?? [];
      this.toBag({ cart, warnings: warnings.filter(({ target }) => hasShrunk(before, cart, target)) });
    }

    /** When the answer to a change is lost, the bag tells whether it was made. */
    _change({ addition, cartId, isMadeIn, message, send, setting }: Change): Promise<SuccessfulCartPayload> {
      const change = async () => {
        const { headers, payload } = await send();
        this.assertSuccessfulCartResponse(message, payload, headers);
        if (isMadeIn(payload.cart)) return payload;
        this._followRefusal(payload);
        handleShopifyErrors(payload.warnings.filter(isShortage), message, headers);
        if (addition) throw new Error(NOTHING_ADDED);
        return payload;
      };
      const read = async () => {
        const cart = await this.readCart(cartId);
        if (!cart || !isMadeIn(cart)) return undefined;
        this._changes += 1;
        return { cart, userErrors: [], warnings: [] };
      };
      return during(confirmChange({ addition, change, read, setting }));
    }
  };
