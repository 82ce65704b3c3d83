import type { CustomerErrorCode } from '@shopify/hydrogen-react/storefront-api-types';

export type CustomerUserError = { code: CustomerErrorCode; field: string[] | null; message: string };

/** Makes the response to a refused change. The storefront returns the errors under an older name as well. */
export const refuse = (...errors: CustomerUserError[]) => ({
  customerUserErrors: errors,
  userErrors: errors,
});

export const succeed = <T extends object>(payload: T) => ({ ...payload, ...refuse() });
