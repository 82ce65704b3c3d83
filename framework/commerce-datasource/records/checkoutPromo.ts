import type { DiscountApplicationFragment } from '@framework/storefront-api/fragments.generated';
import { normalizePrice } from '@framework/storefront-api/prices';
import type { LegacyPromo } from './LegacyCart';

/** Makes the record of a discount. Only a code that the shopper has entered can be invalid. */
export function checkoutPromo(id: string, node: DiscountApplicationFragment): LegacyPromo {
  const value = node.value.__typename === 'MoneyV2' ? normalizePrice(node.value) : undefined;
  return node.__typename === 'DiscountCodeApplication'
    ? { id, code: node.code, valid: node.applicable, title: '', value }
    : { id, code: node.title, valid: true, title: node.title, value };
}
