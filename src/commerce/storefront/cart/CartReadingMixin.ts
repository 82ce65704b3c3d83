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
import { type BagLine, readLines } from './bagLines';
import { toNotices } from './shortages';
import {
  cartLinesTakeOutMutation,
  cartMerchandiseQuery,
  variantProductsQuery,
} from './withdrawnLines.documents';
import type { CartLinesTakeOutMutation, CartMerchandiseQuery } from './withdrawnLines.generated';

/** The bag, with the platform's own record of it. */
export interface CartWithSource extends LegacyCart {
  data?: CartApiObjectFragment;
}

const isVariant = g.object({ id: g.string(), availableForSale: g.boolean() });
const hasVariants = g.object({ nodes: g.array(isVariant.nullable()) });

/** An error that says of a variant that there is no product, and not that the shop could not look. */
const isWithdrawal = ({ message, path }: GraphQLFault): boolean =>
  Array.isArray(path) && path.at(-1) === 'product' && message.includes('non-null');

/**
 * What an answer holds besides the products that the shop has withdrawn. By the schema a variant always has its product:
 * in place of whatever holds the variant, the platform answers with nothing, and with an error that leads there.
 */
function readWithoutProducts(error: unknown): unknown {
  if (!(error instanceof GraphQLClientError)) throw error;
  const { data, errors = [] } = error.response;
  if (!errors.length || !errors.every(isWithdrawal)) throw error;
  return data;
}

/** Reads the bag, also when the shop has withdrawn a product that lies in it. */
export const CartReadingMixin = <T extends Constructor<CartDataSource>>(Parent: T) =>
  class CartReading extends Parent {
    /** As the platform told of them last. */
    _known: { cartId: string; lines: readonly BagLine[] } | undefined;
    /** Nobody has heard what became of a change since then. */
    _isOutdated = false;
    readonly _getNotices = perSession((): CartNotice[] => []);

    /** Gives nothing when the platform has lost the bag. */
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

    /** A line that has left the bag can only be named as the app knew it. */
    _withTitle(notice: CartNotice): CartNotice {
      const title = this._known?.lines.find(({ id }) => id === notice.lineId)?.title;
      return title ? { ...notice, title } : notice;
    }

    /** Of some variants, those that the shop still has, and whether they can be bought. */
    async _findSold(ids: readonly string[]): Promise<ReadonlyMap<string, boolean>> {
      const answer = await this.client.request(variantProductsQuery, { ids }).catch(readWithoutProducts);
      if (!hasVariants(answer)) throw new Error('The shop does not tell what it has.');
      return new Map(answer.nodes.flatMap((node) => (node ? [[node.id, node.availableForSale]] : [])));
    }

    async getLines(cartId: string): Promise<readonly BagLine[]> {
      if (this._known?.cartId === cartId && !this._isOutdated) return this._known.lines;
      const cart = await this.readCart(cartId);
      return cart ? readLines(cart) : [];
    }

    toBag({ cart, warnings }: Pick<SuccessfulCartPayload, 'cart' | 'warnings'>): CartWithSource {
      this._getNotices().push(...toNotices(warnings).map((notice) => this._withTitle(notice)));
      this._known = { cartId: cart.id, lines: readLines(cart) };
      this._isOutdated = false;
      return { ...cartApi(cart), data: cart };
    }

    /** What the shopper has not been told yet. */
    takeNotices(): CartNotice[] {
      return this._getNotices().splice(0);
    }
  };

export type CartReader = InstanceType<ReturnType<typeof CartReadingMixin<Constructor<CartDataSource>>>>;
