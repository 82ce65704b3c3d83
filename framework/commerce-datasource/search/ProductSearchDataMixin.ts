import { DEFAULT_LIMIT } from '@framework/storefront-api/pagination';
import type { Base } from '../base/Base';
import { search as toVariables } from '../denormalizers/search';
import type { Constructor } from '../mixin';
import type { LegacyProductIndex } from '../records/LegacyProductIndex';
import type { ProductQuery } from '../records/ProductQuery';
import type { SearchSuggestions } from '../records/SearchSuggestions';
import { search } from '../records/search';

/** Searches products by keyword in the storefront itself. */
export const ProductSearchDataMixin = <T extends Constructor<Base>>(Parent: T) =>
  class ProductSearchData extends Parent {
    async search(keyword: string, query: ProductQuery = {}): Promise<LegacyProductIndex> {
      const request = { ...query, keyword, limit: query.limit || DEFAULT_LIMIT };
      const response = await this.sdk.search({
        ...this.context,
        ...toVariables(request, this.extraAccessScopes),
        metafieldsIdentifiers: this.metafieldsIdentifiers,
      });
      return search(response, request);
    }

    searchSuggestion(_keyword: string): Promise<SearchSuggestions> {
      throw new Error('Not Implemented');
    }
  };
