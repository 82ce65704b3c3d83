import { sampleImage } from '@framework/ui-kit/previews/sampleImage';
import type { LegacyCartItem } from '@offered/framework/commerce-datasource/records/LegacyOrder';
import Big from 'big.js';

const money = (value: number) => ({ currencyCode: 'USD', value: new Big(value) });
const toOptionValues = (...names: string[]) => names.map((name) => ({ name, value: name.toLowerCase() }));

/** A line item with two shirts, for previews and tests. */
export const sampleLineItem: LegacyCartItem = {
  handle: 'linen-shirt',
  images: [sampleImage('#d7dfe0', { height: 310, width: 264 })],
  inventory: { orderable: true, stock: 5 },
  itemId: 'line-1',
  options: [
    { id: 'Color', name: 'Color', values: toOptionValues('Chalk', 'Ink') },
    { id: 'Size', name: 'Size', values: toOptionValues('Small', 'Medium') },
  ],
  originalPrice: money(98),
  price: money(79),
  productId: '40021',
  quantity: 2,
  title: 'Linen Shirt',
  totalPrice: money(158),
  variants: [
    {
      available: true,
      id: '40021',
      optionValues: [
        { name: 'Color', value: 'chalk' },
        { name: 'Size', value: 'medium' },
      ],
      title: 'Chalk / Medium',
    },
  ],
};
