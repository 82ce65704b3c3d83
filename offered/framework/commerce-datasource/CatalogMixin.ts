import type { LegacyProduct, LegacyProductIndex, ProductQuery } from '@framework/shop-records/legacyRecords';
import { fetchNodes } from '@framework/storefront-api/fetchNodes';
import { decodeId, isResourceId } from '@framework/storefront-api/ids';
import { DEFAULT_LIMIT } from '@framework/storefront-api/pagination';
import { ShopifyAPIError } from '@framework/storefront-api/ShopifyAPIError';
import { requireToken } from './account/requireToken';
import { indexFlags } from './denormalizers/includeFlags';
import { orderFlags } from './denormalizers/orderFlags';
import { search as toVariables } from './denormalizers/search';
import type { Constructor } from './mixin';
import { basicProduct } from './records/basicProduct';
import type { LegacyOrder } from './records/LegacyOrder';
import { order } from './records/listedOrder';
import { search } from './records/search';
import type { ShopifyDataSource } from './ShopifyDataSource';

/** Loads single orders, products by id, and the results of the storefront's own search. */
export const CatalogMixin = <T extends Constructor<ShopifyDataSource>>(Parent: T) =>
  class Catalog extends Parent {
    async fetchOrder(id: string): Promise<LegacyOrder> {
      await requireToken(this, 'No token when fetching order.');
      const { node } = await this.sdk.orderDetailsById({
        id,
        ...this.context,
        ...orderFlags(this.extraAccessScopes),
        metafieldsIdentifiers: this.metafieldsIdentifiers,
      });
      if (node?.__typename !== 'Order') throw new ShopifyAPIError('Unable to fetch order details');
      return order(node);
    }

    async fetchProducts(ids: readonly string[]): Promise<LegacyProduct[]> {
      const invalidIds = ids.filter((id) => !isResourceId(id));
      if (invalidIds.length > 0) {
        console.warn('Fetching multiple products by handle is not supported', { invalidIds });
      }
      const variables = {
        ...this.context,
        ...indexFlags(this.extraAccessScopes, this.expansions.productIndex),
        metafieldsIdentifiers: this.metafieldsIdentifiers,
      };
      const nodes = await fetchNodes(ids.filter(isResourceId).map(decodeId), (batch) =>
        this.sdk.productsByIds({ ids: batch, ...variables }),
      );
      return nodes.flatMap((node) => (node?.__typename === 'Product' ? basicProduct(node) : []));
    }

    async search(keyword: string, query: ProductQuery = {}): Promise<LegacyProductIndex> {
      const request = { ...query, keyword, limit: query.limit || DEFAULT_LIMIT };
      const response = await this.sdk.search({
        ...this.context,
        ...toVariables(request, this.extraAccessScopes),
        metafieldsIdentifiers: this.metafieldsIdentifiers,
      });
      return search(response, request);
    }
  };
