import { localSettings } from '@config/local';
import type { RegionCode } from '@framework/env/config';
import { createHttpClient, STOREFRONT_TOKEN_HEADER } from '@framework/storefront-api/http';
import { SESSION_HEADER } from '@services/core/steering';
import { type Running, startServices } from '@services/testing/startServices';
import { CartApiMixin, type DataSourceConfig, ShopifyDataSource } from '.';

const tokens = localSettings(0);

let running: Running;
beforeAll(async () => {
  running = await startServices();
});
afterAll(() => running.close());

class CartSource extends CartApiMixin(ShopifyDataSource) {}

const open = (region: RegionCode, more: Partial<DataSourceConfig> = {}) =>
  new CartSource({
    domain: `${running.at(`shop-${region.toLowerCase()}`)}/api/2026-04/graphql.json`,
    country: region,
    language: region === 'JP' ? 'JA' : 'EN',
    extraAccessScopes: 'unauthenticated_read_product_tags, more',
    productIndexExpansion: ['tags'],
    networkClient: createHttpClient({
      headers: { [STOREFRONT_TOKEN_HEADER]: tokens[`SHOP_TOKEN_${region}`], [SESSION_HEADER]: running.session },
    }),
    ...more,
  });

test('x', async () => {
  const source = open('JP');
  const index = await source.fetchProductIndex({ handle: 'mens-footwear', limit: 100 });
  const p = await source.fetchProduct(index.products[0]?.id ?? '');
  const v = p.variants?.find((x) => x.available);
  const cart = await source.addToCart(v?.id ?? '');
  console.log(JSON.stringify({ ...cart, productDetails: 0 }, null, 1).slice(0, 4500));
  console.log((await source.search('boot')).products.length);
  console.log((await source.fetchCart()).items.length);
  console.log((await source.applyPromo('WELCOME')).promos);
  console.log((await source.applyPromo('WELCOME10')).promos);
  console.log((await source.removePromo('WELCOME10')).promos);
  console.log((await source.setCustomerInfo({ cartId: cart.id!, email: 'a@b.co' })).customerInfo);
  console.log(await source.fetchCategory(undefined, { limit: 3 }));
  const lim = index.products.filter((x) => x.tags?.includes('limit-quantity'));
  console.log(lim.length);
});
