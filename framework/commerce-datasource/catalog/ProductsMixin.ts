import { fetchNodes } from '@framework/storefront-api/fetchNodes';
import { decodeId, isResourceId } from '@framework/storefront-api/ids';
import { withAllVariants } from '@framework/storefront-api/withAllVariants';
import type { Base } from '../base/Base';
import { fetchProductIndex } from '../denormalizers/fetchProductIndex';
import { indexFlags, productFlags } from '../denormalizers/includeFlags';
import type { Constructor } from '../mixin';
import type { ProductsQuery } from '../operations/responses.generated';
import { basicProduct } from '../records/basicProduct';
import type { LegacyProduct } from '../records/LegacyProduct';
import type { LegacyProductIndex } from '../records/LegacyProductIndex';
import type { ProductQuery } from '../records/ProductQuery';
import { product } from '../records/product';
import { productIndex } from '../records/productIndex';
import { ShopifyAPIError } from '../records/ShopifyAPIError';

/** Converts the products of the whole store to a collection. */
const toStoreCollection = ({ products }: ProductsQuery) => ({
  products,
  title: 'All Categories',
  metafields: [],
  description: '',
  descriptionHtml: '',
  handle: '',
  id: '',
  updatedAt: '',
});

/** Loads products: one by id or handle, several by id, or a page of a collection or of the whole store. */
export const ProductsMixin = <T extends Constructor<Base>>(Parent: T) =>
  class Products extends Parent {
    _isResourceId(text?: string): boolean {
      return isResourceId(text);
    }

    async fetchProduct(id: string): Promise<LegacyProduct> {
      const { metafieldsIdentifiers } = this;
      const variables = { ...this.context, ...productFlags(this.extraAccessScopes), metafieldsIdentifiers };
      const response = this._isResourceId(id)
        ? (await this.sdk.product({ id: decodeId(id), ...variables })).node
        : (await this.sdk.productByHandle({ handle: id, ...variables })).productByHandle;
      if (response?.__typename !== 'Product') {
        throw new ShopifyAPIError('No product was returned', { id, productResponse: response });
      }
      const node = await withAllVariants(response, (from) =>
        this.sdk.productVariants({ ...variables, ...from }),
      );
      return product(node);
    }

    async fetchProducts(ids: readonly string[]): Promise<LegacyProduct[]> {
      const invalidIds = ids.filter((id) => !this._isResourceId(id));
      if (invalidIds.length > 0) {
        console.warn('Fetching multiple products by handle is not supported', { invalidIds });
      }
      const variables = {
        ...this.context,
        ...indexFlags(this.extraAccessScopes, this.expansions.productIndex),
        metafieldsIdentifiers: this.metafieldsIdentifiers,
      };
      const nodes = await fetchNodes(ids.filter((id) => this._isResourceId(id)).map(decodeId), (batch) =>
        this.sdk.productsByIds({ ids: batch, ...variables }),
      );
      return nodes.flatMap((node) => (node?.__typename === 'Product' ? basicProduct(node) : []));
    }

    async fetchProductIndex(query: ProductQuery): Promise<LegacyProductIndex> {
      const idOrHandle = decodeId(query.categoryId ?? '');
      const isId = this._isResourceId(idOrHandle);
      const request = {
        ...query,
        categoryId: isId ? idOrHandle : undefined,
        handle: query.handle || (isId ? undefined : idOrHandle),
      };
      const variables = {
        ...this.context,
        ...fetchProductIndex(request, this.extraAccessScopes, this.expansions.productIndex),
        metafieldsIdentifiers: this.metafieldsIdentifiers,
      };
      const collection =
        'handle' in variables
          ? (await this.sdk.productIndex(variables)).collection
          : toStoreCollection(await this.sdk.products(variables));
      if (!collection) {
        throw new ShopifyAPIError('No product index was returned', {
          query,
          productIndexResponse: collection,
        });
      }
      return productIndex(collection, request);
    }
  };
