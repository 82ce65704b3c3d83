/** The shop answered, but has no such product: asking again would not help. */
export class ProductMissingError extends Error {
  constructor() {
    super('Error fetching product');
  }
}
