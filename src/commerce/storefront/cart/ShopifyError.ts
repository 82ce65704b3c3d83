import type { CartUserError } from '@framework/commerce-datasource/cart/cartPayload';

/** A change of the bag that the storefront refused. Its message holds the storefront's own words unchanged. */
export class ShopifyError extends Error {
  override readonly name = 'ShopifyError';

  constructor(
    readonly userErrors: readonly CartUserError[],
    message?: string,
    readonly headers?: Readonly<Record<string, string>>,
  ) {
    const reasons = userErrors.map((error) => error.message).join('; ');
    super(message ? `${message} - ${reasons}` : reasons);
  }
}

export function handleShopifyErrors(
  userErrors?: readonly CartUserError[],
  message?: string,
  headers?: Readonly<Record<string, string>>,
): void {
  if (userErrors?.length) throw new ShopifyError(userErrors, message, headers);
}
