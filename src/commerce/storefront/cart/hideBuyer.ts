import type { CorlaCart } from '@/records/shop/CorlaCart';

function hide<T extends object>(record: T, member: keyof T): void {
  if (member in record) Object.defineProperty(record, member, { enumerable: false });
}

/** Makes the buyer's data non-enumerable: code can still read it by name, but logs and reports leave it out. */
export function hideBuyer(cart: CorlaCart): CorlaCart {
  hide(cart, 'customer');
  if (cart.data) hide(cart.data, 'buyerIdentity');
  return cart;
}
