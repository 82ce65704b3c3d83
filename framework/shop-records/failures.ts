/** An expected failure, as a plain value that a function throws. */
export type IntegrationFailure = {
  readonly errors: readonly { readonly code?: string; readonly message: string }[];
  /** The check that failed. */
  readonly context?: string;
};

export const createFailure = (message: string, code: string): IntegrationFailure =>
  Object.freeze({ errors: Object.freeze([Object.freeze({ code, message })]) });

export const InvalidVariantFragment = createFailure(
  'Could not resolve valid variant data.',
  'INVALID_VARIANT_FRAGMENT',
);
export const InvalidCategoryFragment = createFailure(
  'Could not resolve valid category data.',
  'INVALID_CATEGORY_FRAGMENT',
);
