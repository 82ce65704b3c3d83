import { PRODUCT_TAGS } from '@/core/enums/productTags';
import type { CorlaCartItem } from '@/records/shop/CorlaCart';
import { getDisclaimers } from './getDisclaimers';

test('omits the note about a final sale if it repeats the product’s own note', () => {
  const note = 'Final sale. No returns or exchanges.';
  const product = { metafields: [{ key: 'cart_disclaimer', value: note }] };
  const line = { data: { merchandise: { product } }, tags: [PRODUCT_TAGS.finalSale] } as CorlaCartItem;
  expect(getDisclaimers(line, 'final')).toEqual([note]);
});
