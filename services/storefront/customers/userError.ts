import type { CustomerErrorCode } from '@shopify/hydrogen-react/storefront-api-types';

export type CustomerUserError = { code: CustomerErrorCode; field: string[] | null; message: string };

/** A payload that tells why nothing was changed. The platform still gives its errors by their old name too. */
export const refuse = (...errors: CustomerUserError[]) => ({
  customerUserErrors: errors,
  userErrors: errors,
});

export const succeed = <T extends object>(payload: T) => ({ ...payload, ...refuse() });
