import type { Constructor } from '@framework/commerce-datasource/mixin';
import type { ProductQuery } from '@framework/commerce-datasource/records/ProductQuery';
import type { SearchSuggestions } from '@framework/commerce-datasource/records/SearchSuggestions';
import type { SortingOption } from '@framework/commerce-datasource/tables/ProductCollectionSorts';
import type { ListProduct } from '@/records/shop/CorlaProduct';
import type { CorlaProductIndexLegacy } from '@/records/shop/CorlaProductIndexLegacy';
import { corlaProductToCorlaProductLegacy } from '../products/legacy/products';
import { type IdMapper, mapId, responseToProductIndex, responseToSuggestions } from './results';
import { type SearchaniseConfig, SearchaniseDataSource } from './SearchaniseDataSource';
import { keywordToSearchaniseParams, productQueryToSearchaniseParams } from './searchParameters';
import { searchSortingOptions } from './searchSortingOptions';

export type SearchaniseOptions = {
  /** Loads a page's products from the shop in one request, since the search service only returns ids. */
  fetchAllProducts: (input: { ids: string[] }) => Promise<ListProduct[]>;
  /** Converts the search service's id of a product into the shop's. */
  productIdToRequestId?: IdMapper;
  /** Converts the search service's id of a collection into the shop's. */
  categoryIdToRequestId?: IdMapper;
  sortingOptions?: SortingOption[];
} & (
  | { dataSource: SearchaniseDataSource; searchaniseConfig?: undefined }
  | { dataSource?: undefined; searchaniseConfig: SearchaniseConfig }
);

/**
 * Replaces the shop's own search with the hosted one. The methods are set on each instance, so subclasses can't
 * override them.
 */
export const SearchaniseMixin = <B extends Constructor<object>>(Base: B, options: SearchaniseOptions) =>
  class extends Base {
    readonly productIdMapper = options.productIdToRequestId;
    readonly categoryIdMapper = options.categoryIdToRequestId;
    readonly searchaniseClient = options.dataSource ?? new SearchaniseDataSource(options.searchaniseConfig);
    readonly sortingOptions = options.sortingOptions ?? searchSortingOptions;

    readonly search = async (keyword: string, query: ProductQuery): Promise<CorlaProductIndexLegacy> => {
      const request = { ...query, keyword };
      const response = await this.searchaniseClient.search(productQueryToSearchaniseParams(request));
      const ids = (response.items ?? []).map(({ product_id }) => mapId(product_id, this.productIdMapper));
      const products = await options.fetchAllProducts({ ids });
      return responseToProductIndex(
        response,
        request,
        products.map(corlaProductToCorlaProductLegacy),
        this.sortingOptions,
      );
    };

    readonly searchSuggestion = async (keyword: string): Promise<SearchSuggestions> => {
      const response = await this.searchaniseClient.getResults(keywordToSearchaniseParams(keyword));
      return responseToSuggestions(keyword, response, this.productIdMapper, this.categoryIdMapper);
    };
  };
