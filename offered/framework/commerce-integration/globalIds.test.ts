import { grabShopifyProductId } from '.';

test.each([
  ['gid://shopify/Product/7', '7'],
  [btoa('gid://shopify/Product/7'), '7'],
  ['gid://shopify/Collection/7', 'gid://shopify/Collection/7'],
  // A handle that happens to be valid Base64.
  ['sneakers', 'sneakers'],
  [undefined, ''],
])('the product number of %s is "%s"', (text, number) => {
  expect(grabShopifyProductId(text)).toBe(number);
});
