import type { Regional } from '@framework/env/config';
import { env } from '@framework/env/env';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { setStorageValue } from '@/core/storage/storage';
import { getShopifyAPIConfig, type ShopifyAPIConfig } from './config';

const { shop, drawing } = env.dataSource.shopify;

function without(member: keyof ShopifyAPIConfig): ShopifyAPIConfig {
  const entry = { ...shop.JP };
  Reflect.deleteProperty(entry, member);
  return entry;
}

test.each<[string, Partial<Regional<ShopifyAPIConfig>> | undefined, 'US' | 'JP' | undefined, object]>([
  ['JP', undefined, undefined, shop.JP],
  ['JP', drawing, undefined, drawing.JP],
  ['JP', undefined, 'US', shop.US],
  ['GB', { GB: shop.GB }, 'US', shop.GB],
  ['an unknown region', undefined, undefined, shop.US],
])('a shopper of %s gets the region’s store, or the requested one', async (stored, ...row) => {
  const [table, region, expected] = row;
  await setStorageValue(AsyncStorageKeys.Region, stored);
  expect(await getShopifyAPIConfig(table, region)).toBe(expected);
});

test.each(['baseUrl', 'domain', 'storefrontAccessToken'] as const)(
  'a store without "%s" is refused',
  async (member) => {
    const table = { ...shop, JP: without(member) };
    await expect(getShopifyAPIConfig(table, 'JP')).rejects.toThrow('Invalid Shopify API configuration');
    await expect(getShopifyAPIConfig({})).rejects.toThrow('Invalid Shopify API configuration');
  },
);
