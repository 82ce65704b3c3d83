import { content, env } from './env';

const { drawing, shop } = env.dataSource.shopify;

/** The URLs of the retailer's websites and shops, in all regions. */
const ownSites = [
  ...Object.values(env.corla.baseUrl),
  ...[shop, drawing].flatMap((stores) => Object.values(stores).map(({ baseUrl }) => baseUrl)),
].map((url) => new URL(url));

/** The hosts of the retailer's websites and shops. Subdomains count too, because some checkouts run there. */
const hosts = [content.webDomain, ...ownSites.map(({ hostname }) => hostname)];

/** Only HTTPS, unless the settings contain the URL of a developer's machine. */
const protocols = new Set(['https:', ...ownSites.map(({ protocol }) => protocol)]);

/**
 * Returns whether a URL belongs to the retailer. Links can't open any other page as a checkout, because it could be
 * phishing.
 */
export function isOwnUrl(url: string): boolean {
  if (!URL.canParse(url)) return false;
  const { hostname, protocol } = new URL(url);
  return protocols.has(protocol) && hosts.some((host) => hostname === host || hostname.endsWith(`.${host}`));
}
