/* The search service's filter by stock, and its values. */

export const STOCK_STATUS = 'stock_status';
export const IN_STOCK = 'In Stock';
export const SOLD_OUT = 'Out Of Stock';
