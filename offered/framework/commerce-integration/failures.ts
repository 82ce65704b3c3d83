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
/** The failure for a response with an incomplete address. */
export const InvalidAddressFragment = createFailure(
  'Could not resolve valid address data',
  'INVALID_ADDRESS_FRAGMENT',
);
export const InvalidCartApiObjectFragment = createFailure(
  'Could not resolve valid cart data.',
  'INVALID_CART_API_OBJECT_FRAGMENT',
);
export const InvalidCustomerFragment = createFailure(
  'Could not resolve valid customer data.',
  'INVALID_CUSTOMER_FRAGMENT',
);
export const MissingCustomerAccessToken = createFailure(
  'No customer access token stored.',
  'MISSING_CUSTOMER_ACCESS_TOKEN',
);

export const InvalidProductIndexFragment = createFailure(
  'Could not resolve product index data.',
  'INVALID_PRODUCT_INDEX_FRAGMENT',
);

export const InvalidProductFragment = createFailure(
  'Could not resolve valid product data.',
  'INVALID_PRODUCT_FRAGMENT',
);

/** Replaces functions that the storefront does not support: always fails, without a request. */
export const NOT_IMPLEMENTED = async (..._args: unknown[]): Promise<never> => {
  throw createFailure('The storefront offers no such operation.', 'NOT_IMPLEMENTED');
};
