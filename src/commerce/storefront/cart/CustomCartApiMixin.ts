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
import { getRequestContext } from '@/commerce/storefront/requestContext';
import { confirmChange } from '@/core/changes/confirmChange';
import { inTurn } from '@/core/changes/inTurn';
import { isOutcomeUnknown } from '@/core/changes/isOutcomeUnknown';
import { NoAnswer } from '@/core/changes/NoAnswer';
import { type InTime, takeTurn } from '@/core/changes/takeTurn';
import { logSentryError } from '@/core/logging/crashReports';
import { during, perSession } from '@/core/session/session';
import {
  type Addition,
  findSurplus,
  hasShrunk,
  type IsMadeIn,
  readLines,
  watchAddition,
  watchQuantity,
  watchUpdates,
} from './bagLines';
import { getBuyer, getBuyerName, isSignedIn } from './buyerIdentity';
import type { CartReader, CartWithSource } from './CartReadingMixin';
import { clearSlots } from './cartSlots';
import { createLineAttributes } from './lineAttributes';
import { handleShopifyErrors, ShopifyError } from './ShopifyError';
import { countSeen, noteSeen } from './seenLines';
import { isShortage } from './shortages';
import { splitBySale } from './splitBySale';
import { readCartId, writeCartId } from './storedCart';

type Headers = Readonly<Record<string, string>>;
type Answer = { payload: CartPayload | null | undefined; headers?: Headers };

type Change = {
  cartId: string;
  /** The message of the error if the change is refused. */
  message: string;
  isMadeIn: IsMadeIn;
  /** Names products that are added, so that a repeated press doesn't add them twice. */
  addition?: string;
  /** For changes that are refused the second time: such a refusal may mean that the first one was made. */
  isDoneOnce?: boolean;
  /** The line whose quantity is set. */
  setting?: string;
  send: () => Promise<Answer>;
  /** Corrects the bag if a repeated request was carried out twice. */
  correct?: (made: SuccessfulCartPayload) => Promise<SuccessfulCartPayload>;
};

/** The name of the queue for changes of the bag. */
const BAG = 'bag';

const REPORT_NAME = 'add-to-cart';
const NOTHING_ADDED = 'Item count unchanged after adding product to cart.';
const NO_BUYER_WHILE_SIGNED_IN =
  'Cart is missing buyer identity while signed in, cached cart ID will be invalidated.';
const BUYER_WHILE_SIGNED_OUT =
  'Cart has buyer identity while signed out, cached cart ID will be invalidated.';

/** Reports a cart; of the buyer only the id is in the report. */
function reportCart(message: string, cart: CartApiObjectFragment): void {
  const { customer } = cart.buyerIdentity;
  const buyerIdentity = { customer: customer && { id: customer.id } };
  logSentryError(new Error(message), REPORT_NAME, { data: { cart: { ...cart, buyerIdentity } } });
}

const isLoss = (error: unknown): boolean => error instanceof ShopifyError && isCartLost(error.userErrors);

/**
 * The app's own rules for the bag: it belongs to the right customer, its lines have the app's attributes, and none of
 * them gets lost. Changes are made one after another.
 */
export const CustomCartApiMixin = <T extends Constructor<CartReader>>(Parent: T) =>
  class CustomCartApi extends Parent {
    /** The number of changes that the platform has made. */
    _changes = 0;
    /** Additions whose outcome is unknown, by the added products. */
    readonly _getLostAdditions = perSession(() => new Map<string, Addition>());
    /** The time limit of the current change. */
    _inTime: InTime = during;
    /** The expired bags whose lines were put into another one. */
    readonly _refilled = new Set<string>();

    async getBuyerIdentityToken(): Promise<string | undefined> {
      return isSignedIn() ? this.getCustomerToken() : undefined;
    }

    /** Throws if a change was refused. The id of a lost bag is kept until a new bag replaces it. */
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

    /** Reads the bag, and updates the buyer's country if it has changed, since prices depend on it. */
    override async readCart(id: string): Promise<CartApiObjectFragment | null> {
      const cart = await super.readCart(id);
      const { country } = await getRequestContext();
      if (!cart || cart.buyerIdentity.countryCode === country) return cart;
      const customerAccessToken = await this.getBuyerIdentityToken();
      const { cartBuyerIdentityUpdate } = await this.sdk.cartApiBuyerIdentityUpdate({
        buyerIdentity: { countryCode: country, customerAccessToken },
        cartId: id,
        ...this.cartVariables,
      });
      return cartBuyerIdentityUpdate?.cart ?? cart;
    }

    /** Makes a change after those before it, and only for the customer who asked for it. */
    _takeTurn<W>(change: () => Promise<W>): Promise<W> {
      return takeTurn(BAG, this._begin(change));
    }

    /** Gives the change's time limit to all its requests. */
    _begin<W>(change: () => Promise<W>): (inTime: InTime) => Promise<W> {
      return (inTime) => {
        this._inTime = inTime;
        return change();
      };
    }

    /** Reads the shopper's bag. A bag with the wrong buyer, or with one while nobody is signed in, is given up. */
    override async fetchCart(): Promise<CartWithSource> {
      const changes = this._changes;
      const id = await this.getCartId();
      const cart = id && (await during(this.readCart(id)));
      if (cart) await this._takeBackRepeats(cart);
      // A change may have been made meanwhile, so that this answer is outdated.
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
        return await this._takeTurn(async () => {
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
        inTime: this._inTime,
        change: () => this.sdk.cartApiObjectCreate(variables),
        isUnknown: (error) => isAxiosError(error) && !error.response,
        // A new bag can't be found without its id, so after a lost answer the next try makes another one.
        read: () => Promise.reject(new NoAnswer()),
      });
      // The bag of a customer who has left must not be kept for the next one.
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
     * Handles a bag that the platform no longer has: it was paid for, or has expired. Only its checkout can tell which,
     * so its lines are not copied into another bag before that.
     */
    _loseBag(cartId?: string): void {
      const lost = this._known;
      this._known = undefined;
      if (lost?.lines.length && lost.cartId === cartId) {
        this._getNotices().push({ reason: 'gone', lineId: lost.cartId });
      }
    }

    /** Puts the lines of an expired, unpaid bag into the current one, or into a new one. */
    async refill(expired: CartApiObjectFragment): Promise<CartWithSource> {
      await this._takeTurn(async () => {
        // The checkout may report the expiry twice.
        if (this._refilled.has(expired.id)) return;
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
      });
      return this.fetchCart();
    }

    /** Adds lines to a bag. If the platform no longer has the bag, a new one is made. */
    override async addToExistingCart(cartId: string, lines: CartLineInput[]): Promise<SuccessfulCartPayload> {
      const variables = { lines, cartId, ...this.cartVariables };
      const ids = lines.map(({ merchandiseId }) => merchandiseId);
      const things = ids.join();
      const message = 'Unable to add to existing cart';
      const before = await this._inTime(this.getLines(cartId));
      const addition = { before, cartId, lines };
      try {
        const made = await this._change({
          // If the shopper has seen the addition in the bag, a further press means another one.
          addition: `bag ${cartId} ${things} beside ${countSeen(ids)}`,
          cartId,
          message,
          isDoneOnce: true,
          isMadeIn: watchAddition(before, ids),
          correct: async (payload) => {
            const surplus = findSurplus(payload.cart, addition);
            return surplus.length ? this._takeBack(cartId, surplus) : payload;
          },
          send: async () => {
            const { data, headers } = await this.sdk.cartApiLinesAdd(variables);
            return { payload: data.cartLinesAdd, headers };
          },
        });
        this._getLostAdditions().delete(things);
        return made;
      } catch (error) {
        if (error instanceof NoAnswer) this._getLostAdditions().set(things, addition);
        if (!isLoss(error)) throw error;
        this._loseBag(cartId);
        return this.addToNewCart(lines);
      }
    }

    async _takeBack(cartId: string, surplus: CartLineUpdateInput[]): Promise<SuccessfulCartPayload> {
      const variables = { cartId, lines: surplus, ...this.cartVariables };
      const { cartLinesUpdate } = await this.sdk.cartApiLinesUpdate(variables);
      this.assertSuccessfulCartResponse('Unable to take back what was added twice', cartLinesUpdate);
      return cartLinesUpdate;
    }

    /** Removes surplus products from additions without an answer, whose requests may have been repeated. */
    async _takeBackRepeats(cart: CartApiObjectFragment): Promise<void> {
      const lost = [...this._getLostAdditions().values()];
      const surplus = lost.flatMap((addition) => findSurplus(cart, addition));
      if (surplus.length) await this._takeTurn(() => this._takeBack(cart.id, surplus));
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

    /** Sets a line's quantity. After several quick presses, only the last one counts. */
    _setQuantity(
      lineId: string,
      quantity: number,
      send: (cartId: string) => Promise<Answer>,
    ): Promise<CartWithSource> {
      const message = 'Unable to update cart item quantity';
      const change = async () => {
        const cartId = await this.getCartId();
        if (!cartId) throw new ShopifyAPIError(message);
        const before = await this._inTime(this.getLines(cartId));
        const payload = await this._change({
          cartId,
          message,
          isDoneOnce: quantity === 0 && before.some(({ id }) => id === lineId),
          isMadeIn: watchQuantity(before, lineId, quantity),
          setting: lineId,
          send: () => send(cartId),
        });
        const bag = this.toBag(payload);
        noteSeen(bag);
        this._getLostAdditions().clear();
        return bag;
      };
      return inTurn(`bag line ${lineId}`, this._begin(change), { line: BAG });
    }

    /** Changes several lines in one request; does nothing without a bag. */
    updateCartItems(lines: CartLineUpdateInput[]): Promise<CartWithSource | undefined> {
      return this._takeTurn(async () => {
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

    /** Ends when all earlier changes have ended. */
    settle(): Promise<void> {
      return runExclusive(BAG, async () => {});
    }

    /**
     * Takes over the bag's contents from a refusal. Lines that have shrunk get a notice, and the refused press gets an
     * error.
     */
    _followRefusal({ cart, warnings }: SuccessfulCartPayload): void {
      const before = this._known?.lines ?? [];
      this.toBag({ cart, warnings: warnings.filter(({ target }) => hasShrunk(before, cart, target)) });
    }

    /** Sends a change. If its answer is lost, the bag shows whether the change was made. */
    _change({
      addition,
      cartId,
      correct,
      isDoneOnce = false,
      isMadeIn,
      message,
      send,
      setting,
    }: Change): Promise<SuccessfulCartPayload> {
      let isAnswered = false;
      const change = async () => {
        const { headers, payload } = await send();
        this.assertSuccessfulCartResponse(message, payload, headers);
        isAnswered = true;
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
      const mayBeDone = (error: unknown) =>
        isDoneOnce && !isAnswered && error instanceof ShopifyError && !isLoss(error);
      return confirmChange({
        addition,
        change,
        correct,
        inTime: this._inTime,
        isUnknown: (error) => isOutcomeUnknown(error) || mayBeDone(error),
        read,
        setting,
      });
    }
  };
