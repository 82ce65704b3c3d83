/** An operation that the storefront refused, or answered without usable data. */
export class ShopifyAPIError extends Error {
  override readonly name = 'ShopifyAPIError';
  /** The storefront's errors, or the request's arguments and answer. False when there are no details. */
  readonly data: unknown;

  constructor(message: string, data?: unknown) {
    super(message);
    this.data = data || false;
  }
}
