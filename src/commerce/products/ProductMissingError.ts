/** Thrown for a product that the shop doesn't have. A retry would not help. */
export class ProductMissingError extends Error {
  constructor() {
    super('Error fetching product');
  }
}
