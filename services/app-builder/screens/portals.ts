import { component, createPage, type PageComponent } from '../component';

/** Published pages, each of which shows one part of the app, such as the shopper's brands or bag. */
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

export const portalPages: Readonly<Record<string, PageComponent>> = Object.fromEntries(
  portals.map((name) => [name, createPage(component('PortalOutlet', { name }))]),
);
