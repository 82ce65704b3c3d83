/* The storefront's constants that the code compares or exports. All others are passed through unchanged. */

type ValueOf<T> = T[keyof T];

export const CartErrorCode = {
  Invalid: 'INVALID',
  InvalidMerchandiseLine: 'INVALID_MERCHANDISE_LINE',
  LessThan: 'LESS_THAN',
  MaximumExceeded: 'MAXIMUM_EXCEEDED',
  MerchandiseNotApplicable: 'MERCHANDISE_NOT_APPLICABLE',
  MissingDiscountCode: 'MISSING_DISCOUNT_CODE',
  MissingNote: 'MISSING_NOTE',
  ValidationCustom: 'VALIDATION_CUSTOM',
} as const;

export const CartWarningCode = {
  MerchandiseNotEnoughStock: 'MERCHANDISE_NOT_ENOUGH_STOCK',
  MerchandiseOutOfStock: 'MERCHANDISE_OUT_OF_STOCK',
} as const;

/** The sort keys for products of the whole store. */
export const ProductSortKeys = {
  BestSelling: 'BEST_SELLING',
  CreatedAt: 'CREATED_AT',
  Id: 'ID',
  Price: 'PRICE',
  ProductType: 'PRODUCT_TYPE',
  Relevance: 'RELEVANCE',
  Title: 'TITLE',
  UpdatedAt: 'UPDATED_AT',
  Vendor: 'VENDOR',
} as const;
export type ProductSortKeys = ValueOf<typeof ProductSortKeys>;

export const ProductCollectionSortKeys = {
  BestSelling: 'BEST_SELLING',
  CollectionDefault: 'COLLECTION_DEFAULT',
  Created: 'CREATED',
  Id: 'ID',
  Manual: 'MANUAL',
  Price: 'PRICE',
  Relevance: 'RELEVANCE',
  Title: 'TITLE',
} as const;
export type ProductCollectionSortKeys = ValueOf<typeof ProductCollectionSortKeys>;
