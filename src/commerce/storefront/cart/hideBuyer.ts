import type { CorlaCart } from '@/records/shop/CorlaCart';

function hide<T extends object>(record: T, member: keyof T): void {
  if (member in record) Object.defineProperty(record, member, { enumerable: false });
}

/** Whoever reads the buyer by name finds them; logs and reports, which list a bag's members, do not. */
export function hideBuyer(cart: CorlaCart): CorlaCart {
  hide(cart, 'customer');
  if (cart.data) hide(cart.data, 'buyerIdentity');
  return cart;
}
