import type { AllCategories, LegacyCategory } from '../records/category';
import type { LegacyOrder } from '../records/LegacyOrder';
import type { LegacyProduct } from '../records/LegacyProduct';
import type { LegacyProductIndex } from '../records/LegacyProductIndex';
import type { SearchSuggestions } from '../records/SearchSuggestions';
import type { MiddlewareFunction } from './runMiddleware';

/** Hooks by operation. Each can change the result of its operation before the caller gets it. */
export type Middleware = Partial<{
  fetchOrders: MiddlewareFunction<LegacyOrder[]>;
  fetchOrder: MiddlewareFunction<LegacyOrder>;
  fetchProduct: MiddlewareFunction<LegacyProduct>;
  fetchProducts: MiddlewareFunction<LegacyProduct[]>;
  fetchProductIndex: MiddlewareFunction<LegacyProductIndex>;
  fetchCategory: MiddlewareFunction<LegacyCategory | AllCategories>;
  search: MiddlewareFunction<LegacyProductIndex>;
  searchSuggestion: MiddlewareFunction<SearchSuggestions>;
}>;
