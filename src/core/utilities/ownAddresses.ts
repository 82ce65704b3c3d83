import { env } from '@framework/env/env';

const { drawing, shop } = env.dataSource.shopify;

/** The addresses of the retailer's web sites and shops, in all regions. */
export const ownAddresses: readonly string[] = [
  ...Object.values(env.corla.baseUrl),
  ...[shop, drawing].flatMap((stores) => Object.values(stores).map(({ baseUrl }) => baseUrl)),
];
