import type { CustomerErrorCode } from '@shopify/hydrogen-react/storefront-api-types';

export type CustomerUserError = { code: CustomerErrorCode; field: string[] | null; message: string };

/** Creates the response to a refused mutation. The storefront also returns the errors under an older name. */
export const refuse = (...errors: CustomerUserError[]) => ({
  customerUserErrors: errors,
  userErrors: errors,
});

export const succeed = <T extends object>(payload: T) => ({ ...payload, ...refuse() });
