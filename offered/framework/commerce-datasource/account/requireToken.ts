import type { ShopifyDataSource } from '../ShopifyDataSource';

export async function requireToken(source: ShopifyDataSource, message: string): Promise<string> {
  const token = await source.getCustomerToken();
  if (!token) throw new Error(message);
  return token;
}
