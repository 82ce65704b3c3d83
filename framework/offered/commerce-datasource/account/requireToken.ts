import type { ShopifyDataSource } from '@framework/commerce-datasource/ShopifyDataSource';

export async function requireToken(source: ShopifyDataSource, message: string): Promise<string> {
  const token = await source.getCustomerToken();
  if (!token) throw new Error(message);
  return token;
}
