import { grabShopifyProductId } from './globalIds';

test.each([
  ['gid://shopify/Product/7', '7'],
  [btoa('gid://shopify/Product/7'), '7'],
  ['gid://shopify/Collection/7', 'gid://shopify/Collection/7'],
  // Its letters happen to be Base64.
  ['sneakers', 'sneakers'],
  [undefined, ''],
])('%s has the product number %s', (text, number) => {
  expect(grabShopifyProductId(text)).toBe(number);
});
