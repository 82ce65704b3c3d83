import { type Part, page, part } from '../part';

/** What the app has of its own: a page for each, which shows nothing else. */
const portals = [
  'achievements',
  'brands',
  'drawings',
  'earlyaccess',
  'moments',
  'mybag',
  'nibbet-punch-card',
  'order-history',
  'recently-viewed-carousel',
  'wishlist',
  'new-arrivals-carousel',
  'featured-footwear-carousel',
  'calder-carousel',
  'candor-carousel',
  'maison-verel-carousel',
  'solenne-carousel',
  'tarn-carousel',
].map((name) => `${name}-portal`);

export const portalPages: Readonly<Record<string, Part>> = Object.fromEntries(
  portals.map((name) => [name, page(part('PortalOutlet', { name }))]),
);
