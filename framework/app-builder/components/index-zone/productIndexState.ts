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

/** The page that came last, with the products of all pages that are on show. */
export type ProductIndexPayload = Partial<Omit<LegacyProductIndex, 'products'>> & {
  readonly products: EntityState<LegacyProduct>;
};

export type ProductIndexState = {
  /** What is fetched whenever it is another record. */
  readonly query: ProductQuery;
  readonly productIndex: AsyncState<ProductIndexPayload>;
};

/** How pages follow one another: each in place of the last, below it, or below it once it is there. */
export type Pagination = 'replace' | 'concatenate';

export const createProductIndexState = (query: ProductQuery): ProductIndexState => ({
  query,
  productIndex: createIdleState({ products: EMPTY_ENTITY_STATE }),
});

export const productIndexAdaptor = createAsyncAdaptor({
  actionKey: 'ProductIndex.async',
  lens: createLens<ProductIndexState>().extendWithPath('productIndex'),
});

export const { reducers: productCollection } = createEntityAdaptor({
  idSelector: defaultIdSelector,
  lens: createLens<EntityState<LegacyProduct>>(),
});
