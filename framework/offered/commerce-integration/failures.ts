import { createFailure } from '@framework/shop-records/failures';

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
