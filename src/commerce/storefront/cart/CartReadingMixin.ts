import type { CartDataSource } from '@framework/commerce-datasource/cart/CartApiMixin';
import type { SuccessfulCartPayload } from '@framework/commerce-datasource/cart/cartPayload';
import type { Constructor } from '@framework/commerce-datasource/mixin';
import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import { cartApi } from '@framework/commerce-datasource/records/cartApi';
import type { LegacyCart } from '@framework/commerce-datasource/records/LegacyCart';
import { GraphQLClientError, type GraphQLFault } from '@framework/storefront-api/GraphQLClientError';
import { g } from '@/core/guards/g';
import { perSession } from '@/core/session/session';
import type { CartNotice } from '@/records/shop/CorlaCart';
import { countChanges } from './bagChanges';
import { type BagLine, readLines } from './bagLines';
import { toNotices } from './shortages';
import {
  cartLinesTakeOutMutation,
  cartMerchandiseQuery,
  variantProductsQuery,
} from './withdrawnLines.documents';
import type { CartLinesTakeOutMutation, CartMerchandiseQuery } from './withdrawnLines.generated';

/** The legacy cart, together with the platform's own record. */
export interface CartWithSource extends LegacyCart {
  data?: CartApiObjectFragment;
}

const isVariant = g.object({ id: g.string(), availableForSale: g.boolean() });
const hasVariants = g.object({ nodes: g.array(isVariant.nullable()) });

/** Whether an error means that a variant's product was withdrawn, and not that the shop has failed. */
const isWithdrawal = ({ message, path }: GraphQLFault): boolean =>
  Array.isArray(path) && path.at(-1) === 'product' && message.includes('non-null');

/**
 * Gives the data of an answer whose only errors are withdrawn products. The platform replaces such a variant with null,
 * and adds an error with the path to it.
 */
function readWithoutProducts(error: unknown): unknown {
  if (!(error instanceof GraphQLClientError)) throw error;
  const { data, errors = [] } = error.response;
  if (!errors.length || !errors.every(isWithdrawal)) throw error;
  return data;
}

/** Reads the bag, even if the shop has withdrawn a product in it. */
export const CartReadingMixin = <T extends Constructor<CartDataSource>>(Parent: T) =>
  class CartReading extends Parent {
    /** The bag's lines from the platform's last answer, and how many changes there were by then. */
    _known: { cartId: string; lines: readonly BagLine[]; changes: number } | undefined;
    readonly _getNotices = perSession((): CartNotice[] => []);

    /** Reads a bag; gives null if the platform no longer has it. Withdrawn products are removed first. */
    async readCart(id: string): Promise<CartApiObjectFragment | null> {
      const read = async () => (await this.sdk.cartApiObjectById({ id, ...this.cartVariables })).cart;
      try {
        return await read();
      } catch (error) {
        readWithoutProducts(error);
        await this._takeOutWithdrawn(id);
        return read();
      }
    }

    async _takeOutWithdrawn(cartId: string): Promise<void> {
      const { cart } = await this.client.request<CartMerchandiseQuery>(cartMerchandiseQuery, { id: cartId });
      const lines = cart?.lines.edges.map(({ node }) => node) ?? [];
      const sold = await this._findSold(lines.map(({ merchandise }) => merchandise.id));
      const ids = lines.flatMap(({ id, merchandise }) => (sold.has(merchandise.id) ? [] : id));
      await this.client.request<CartLinesTakeOutMutation>(cartLinesTakeOutMutation, { cartId, ids });
      this._getNotices().push(...ids.map((lineId) => this._withTitle({ reason: 'withdrawn', lineId })));
    }

    /** Adds the title of a line that is no longer in the bag, as far as the app remembers it. */
    _withTitle(notice: CartNotice): CartNotice {
      const title = this._known?.lines.find(({ id }) => id === notice.lineId)?.title;
      return title ? { ...notice, title } : notice;
    }

    /** The variants that the shop still has, each with whether it can be bought. */
    async _findSold(ids: readonly string[]): Promise<ReadonlyMap<string, boolean>> {
      const answer = await this.client.request(variantProductsQuery, { ids }).catch(readWithoutProducts);
      if (!hasVariants(answer)) throw new Error('The shop does not tell what it has.');
      return new Map(answer.nodes.flatMap((node) => (node ? [[node.id, node.availableForSale]] : [])));
    }

    async getLines(cartId: string): Promise<readonly BagLine[]> {
      const known = this._known;
      if (known?.cartId === cartId && known.changes === countChanges()) return known.lines;
      const cart = await this.readCart(cartId);
      return cart ? readLines(cart) : [];
    }

    toBag({ cart, warnings }: Pick<SuccessfulCartPayload, 'cart' | 'warnings'>): CartWithSource {
      this._getNotices().push(...toNotices(warnings).map((notice) => this._withTitle(notice)));
      this._known = { cartId: cart.id, lines: readLines(cart), changes: countChanges() };
      return { ...cartApi(cart), data: cart };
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

    /** Gives the notices that the shopper has not seen yet, and removes them here. */
    takeNotices(): CartNotice[] {
      return this._getNotices().splice(0);
    }
  };

export type CartReader = InstanceType<ReturnType<typeof CartReadingMixin<Constructor<CartDataSource>>>>;
