import { content, env } from './env';

const { drawing, shop } = env.dataSource.shopify;

/** The URLs of the retailer's web sites and shops, in all regions. */
const ours = [
  ...Object.values(env.corla.baseUrl),
  ...[shop, drawing].flatMap((stores) => Object.values(stores).map(({ baseUrl }) => baseUrl)),
].map((address) => new URL(address));

/** The hosts of the retailer's sites and shops. Subdomains of these count too, since some checkouts run there. */
const hosts = [content.webDomain, ...ours.map(({ hostname }) => hostname)];

/** Only HTTPS, except where the settings name a developer's own machine. */
const protocols = new Set(['https:', ...ours.map(({ protocol }) => protocol)]);

/** Whether a URL belongs to the retailer. Links may open no other page as a checkout, since it could be a forgery. */
export function isOwnUrl(url: string): boolean {
  if (!URL.canParse(url)) return false;
  const { hostname, protocol } = new URL(url);
  return protocols.has(protocol) && hosts.some((host) => hostname === host || hostname.endsWith(`.${host}`));
}
