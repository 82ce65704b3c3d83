import { normalizers } from '@offered/framework/commerce-datasource';
import Big from 'big.js';
import { makeCurrency } from '@/core/utilities/money';
import { appendInStockFilter, getOptionsById, getSubtotal, getVariantByOptionValue } from './products';
import { toRecommendedProductsList } from './recommendedProducts';

test('options and variants are found in any letter case', () => {
  const options = [{ id: 'Color' }, { id: 'Size' }];
  expect(getOptionsById('size', options)).toBe(options[1]);
  const variants = [{ title: '' }, { title: 'One Size' }];
  expect(getVariantByOptionValue({ value: 'ONE SIZE' }, variants)).toBe(variants[1]);
  expect(getVariantByOptionValue({ value: '' }, variants)).toBeUndefined();
});

test('a subtotal is exact, and counts each line at least once', () => {
  const toText = (money: ReturnType<typeof makeCurrency>) => money && `${money.value} ${money.currencyCode}`;
  const price = makeCurrency('0.1', 'EUR');
  expect(toText(getSubtotal([{ price, quantity: 3 }, { quantity: 2 }, { price, quantity: 0 }]))).toBe(
    '0.4 EUR',
  );
  expect(toText(getSubtotal([]))).toBe('0 USD');
});

test('the filters of a collection are limited to products in stock, unless empty', () => {
  const stock = (available: boolean) => ({ 'filter.v.availability': [JSON.stringify({ available })] });
  expect(appendInStockFilter()).toEqual(stock(true));
  expect(appendInStockFilter({})).toEqual({});
  expect(appendInStockFilter({ a: ['b'] })).toEqual({ a: ['b'], ...stock(true) });
  expect(appendInStockFilter({ 'filter.v.availability': [] }, false)).toEqual(stock(false));
});

test('a recommended product has its lowest and its highest price', async () => {
  const image = { id: null, originalSrc: 'a.jpg', altText: null, width: 0, height: 10 };
  const node = (max: string, tags?: string[]) => ({
    id: 'a',
    availableForSale: true,
    handle: 'candle',
    title: 'Candle',
    images: { edges: [{ node: image }] },
    priceRange: {
      minVariantPrice: { amount: '40.0', currencyCode: 'USD' },
      maxVariantPrice: { amount: max, currencyCode: 'USD' },
    },
    tags,
  });
  const products = await toRecommendedProductsList({
    products: { edges: [{ node: node('60.0', ['home']) }, { node: node('40.0') }] },
  });
  expect(products).toMatchObject([
    { price: { value: Big(40) }, originalPrice: { value: Big(60) }, tags: ['home'] },
    { originalPrice: undefined, tags: undefined },
  ]);
  expect(products[0]?.images).toEqual([normalizers.imageFromNode(image)]);
});
