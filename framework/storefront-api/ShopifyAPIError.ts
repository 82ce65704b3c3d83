/** Thrown if the storefront refuses an operation or returns no usable data. */
export class ShopifyAPIError extends Error {
  override readonly name = 'ShopifyAPIError';
  /** The storefront's errors, or the arguments and response of the request. False if there are no details. */
  readonly data: unknown;

  constructor(message: string, data?: unknown) {
    super(message);
    this.data = data || false;
  }
}
