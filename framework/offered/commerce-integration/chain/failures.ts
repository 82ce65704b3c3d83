import { createDataSourceResultFnFailure } from '@framework/commerce-integration/chain/failures';

/** The failure for a response with an incomplete address. */
export const InvalidAddressFragment = createDataSourceResultFnFailure(
  'Could not resolve valid address data',
  'INVALID_ADDRESS_FRAGMENT',
);
export const InvalidCartApiObjectFragment = createDataSourceResultFnFailure(
  'Could not resolve valid cart data.',
  'INVALID_CART_API_OBJECT_FRAGMENT',
);
export const InvalidCustomerFragment = createDataSourceResultFnFailure(
  'Could not resolve valid customer data.',
  'INVALID_CUSTOMER_FRAGMENT',
);
export const MissingCustomerAccessToken = createDataSourceResultFnFailure(
  'No customer access token stored.',
  'MISSING_CUSTOMER_ACCESS_TOKEN',
);
