import { env } from '@framework/env/env';
import { isOwnUrl } from './isOwnUrl';

const shop = env.dataSource.shopify.shop.US.baseUrl;
const { host } = new URL(shop);

test.each([
  [`${shop}/checkouts/1`, true],
  [`https://pay.${host}/checkouts/1`, true],
  [`https://${host}.evil.test/checkouts/1`, false],
  [`https://${host}@evil.test/checkouts/1`, false],
  ['https://notlocalhost/checkouts/1', false],
  [`javascript:alert('//${host}')`, false],
  ['checkouts/1', false],
])('%s belongs to the retailer: %s', (url, isOurs) => {
  expect(isOwnUrl(url)).toBe(isOurs);
});
