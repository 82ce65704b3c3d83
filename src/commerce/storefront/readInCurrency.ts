import { shopifyDataSourcePromise } from './dataSources';

type Shop = Awaited<typeof shopifyDataSourcePromise>;

/** Reads from the shop. If the shopper has changed the currency meanwhile, it reads again, so that no old price stays. */
export async function readInCurrency<T>(read: (shop: Shop) => Promise<T>): Promise<T> {
  const market = shopifyDataSourcePromise;
  const answer = await read(await market);
  return market === shopifyDataSourcePromise ? answer : readInCurrency(read);
}
