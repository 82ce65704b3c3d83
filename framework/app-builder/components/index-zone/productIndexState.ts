import { createAsyncAdaptor } from '@framework/app-builder/async/asyncAdaptor';
import { type AsyncState, createIdleState } from '@framework/app-builder/async/asyncState';
import {
  createEntityAdaptor,
  defaultIdSelector,
  EMPTY_ENTITY_STATE,
  type EntityState,
} from '@framework/app-builder/store/entities';
import { createLens } from '@framework/app-builder/store/lenses';
import type { LegacyProduct } from '@framework/commerce-datasource/records/LegacyProduct';
import type { LegacyProductIndex } from '@framework/commerce-datasource/records/LegacyProductIndex';
import type { ProductQuery } from '@framework/commerce-datasource/records/ProductQuery';

/** The page of a product list that was fetched last, with the products of all visible pages. */
export type ProductIndexPayload = Partial<Omit<LegacyProductIndex, 'products'>> & {
  readonly products: EntityState<LegacyProduct>;
};

export type ProductIndexState = {
  /** The query of the list. A new object triggers a fetch, even if its contents are equal. */
  readonly query: ProductQuery;
  /** The query of the page that was fetched last. Undefined after a restart of the list. */
  readonly loadedQuery?: ProductQuery;
  readonly productIndex: AsyncState<ProductIndexPayload>;
};

/**
 * How a new page is added: "replace" shows it in place of the previous one, "concatenate" below it. By default, it is
 * also added below, but the list is hidden while the page loads.
 */
export type Pagination = 'replace' | 'concatenate';

export const createProductIndexState = (query: ProductQuery): ProductIndexState => ({
  query,
  productIndex: createIdleState({ products: EMPTY_ENTITY_STATE }),
});

export const productIndexAdaptor = createAsyncAdaptor({
  actionKey: 'ProductIndex.async',
  lens: createLens<ProductIndexState>().extendWithPath('productIndex'),
});

export const { reducers: productListReducers } = createEntityAdaptor({
  idSelector: defaultIdSelector,
  lens: createLens<EntityState<LegacyProduct>>(),
});
