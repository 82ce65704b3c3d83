/** The storefront refused, or answered with nothing that could be used. */
export class ShopifyAPIError extends Error {
  override readonly name = 'ShopifyAPIError';
  /** What the storefront said to it, or what was asked and what came back; false where there is nothing to tell. */
  readonly data: unknown;

  constructor(message: string, data?: unknown) {
    super(message);
    this.data = data || false;
  }
}
