import { decodeId, isResourceId } from '@framework/storefront-api/ids';
import type { Base } from '../base/Base';
import type { Constructor } from '../mixin';
import type { CategoryFragment } from '../operations/responses.generated';
import { type AllCategories, category, type LegacyCategory } from '../records/category';
import { ShopifyAPIError } from '../records/ShopifyAPIError';

/** The storefront's maximum number of collections per request. */
const PAGE_SIZE = 250;

type CategoryQuery = { id?: string; limit?: number };

/** Loads collections without their products: one, or all of the store. */
export const CategoriesMixin = <T extends Constructor<Base>>(Parent: T) =>
  class Categories extends Parent {
    async fetchCategory(id?: string, query?: CategoryQuery): Promise<LegacyCategory | AllCategories> {
      const categoryId = id || query?.id;
      const nodes = categoryId
        ? await this._fetchCategoryById(categoryId)
        : await this._fetchAllCategories(0, query?.limit);
      const categories = nodes.map(category);
      const [first] = categories;
      return categoryId && first ? first : { id: '', title: 'All Categories', handle: '', categories };
    }

    async _fetchAllCategories(offset = 0, limit?: number, after?: string): Promise<CategoryFragment[]> {
      const first = limit && offset + PAGE_SIZE > limit ? limit - offset : PAGE_SIZE;
      if (first < 1) return [];
      const { collections } = await this.sdk.allCategories({
        first,
        after,
        ...this.context,
        metafieldsIdentifiers: this.metafieldsIdentifiers,
      });
      const nodes = collections.edges.map(({ node }) => node);
      const loadedCount = offset + nodes.length;
      if (!collections.pageInfo.hasNextPage || (limit && loadedCount >= limit)) return nodes;
      const nextCategories = await this._fetchAllCategories(
        loadedCount,
        limit,
        collections.edges.at(-1)?.cursor,
      );
      return [...nodes, ...nextCategories];
    }

    async _fetchCategoryById(id: string): Promise<CategoryFragment[]> {
      const variables = { ...this.context, metafieldsIdentifiers: this.metafieldsIdentifiers };
      const response = isResourceId(id)
        ? await this.sdk.category({ id: decodeId(id), ...variables })
        : await this.sdk.categoryByHandle({ handle: id, ...variables });
      const node = 'node' in response ? response.node : response.collectionByHandle;
      if (node?.__typename !== 'Collection') {
        throw new ShopifyAPIError('No category was returned', { id, response });
      }
      return [node];
    }
  };
