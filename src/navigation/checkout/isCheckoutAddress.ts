import { content, env } from '@framework/env/env';

const { shop, drawing } = env.dataSource.shopify;

const ours = [
  ...Object.values(env.corla.baseUrl),
  ...[shop, drawing].flatMap((stores) => Object.values(stores).map(({ baseUrl }) => baseUrl)),
].map((address) => new URL(address));

/** Web sites and shops may pay on a host below their own. */
const hosts = [content.webDomain, ...ours.map(({ hostname }) => hostname)];

/** All of them are secure, but for those of a developer's own machine. */
const protocols = new Set(['https:', ...ours.map(({ protocol }) => protocol)]);

/** Whether a link's page is one of the retailer's: any other could pass itself off as the checkout. */
export function isCheckoutAddress(address: string): boolean {
  if (!URL.canParse(address)) return false;
  const { hostname, protocol } = new URL(address);
  return protocols.has(protocol) && hosts.some((host) => hostname === host || hostname.endsWith(`.${host}`));
}
