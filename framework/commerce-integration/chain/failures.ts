import type { Result } from '@framework/results/results';

/** An expected failure, as a plain value. */
export type IntegrationFailure = {
  readonly errors: readonly { readonly code?: string; readonly message: string }[];
  /** The check that failed. */
  readonly context?: string;
};

/** The record returned by an operation, or its failure. */
export type DataSourceResult<T> = Result<T, IntegrationFailure>;

export const createDataSourceResultFnFailure = (message: string, code: string): IntegrationFailure =>
  Object.freeze({ errors: Object.freeze([Object.freeze({ code, message })]) });

export const InvalidProductFragment = createDataSourceResultFnFailure(
  'Could not resolve valid product data.',
  'INVALID_PRODUCT_FRAGMENT',
);
export const InvalidVariantFragment = createDataSourceResultFnFailure(
  'Could not resolve valid variant data.',
  'INVALID_VARIANT_FRAGMENT',
);
export const InvalidCategoryFragment = createDataSourceResultFnFailure(
  'Could not resolve valid category data.',
  'INVALID_CATEGORY_FRAGMENT',
);
export const InvalidProductIndexFragment = createDataSourceResultFnFailure(
  'Could not resolve product index data.',
  'INVALID_PRODUCT_INDEX_FRAGMENT',
);
export const InvalidProductResultsFragment = createDataSourceResultFnFailure(
  'Could not resolve product results data.',
  'INVALID_PRODUCT_RESULTS_FRAGMENT',
);
