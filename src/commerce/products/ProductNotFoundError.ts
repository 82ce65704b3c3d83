/** Thrown for a product that the shop doesn't have. A retry would not help. */
export class ProductNotFoundError extends Error {
  constructor() {
    super('Error fetching product');
  }
}
