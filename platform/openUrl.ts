import deployment from '@deployment';
import { toReachableAddress } from './reachableAddress';
import { record } from './recorded';

const PRODUCT_PAGE = /^(?:\/collections\/[^/]+)?\/products\/[^/?#]/;

/** Whether a phone would hand an address to the app: one of its own links, or a product's page on the web sites. */
function belongsToApp(address: string): boolean {
  if (address.startsWith('corla://')) return true;
  const reachable = toReachableAddress(address);
  return deployment.browser.sites.some(
    (site) => reachable.startsWith(site) && PRODUCT_PAGE.test(reachable.slice(site.length)),
  );
}

/** Opens an address where it belongs: a page of the web, "mailto:", "tel:" or "geo:" outside the app. */
export async function openUrl(address: string): Promise<void> {
  record('openUrl', 'openUrl', address);
  if (belongsToApp(address)) dispatchEvent(new CustomEvent('corla-link', { detail: address }));
  else window.open(address, '_blank', 'noopener');
}

/** A page opens the web's own kinds of address only. */
export const canOpenUrl = async (address: string): Promise<boolean> =>
  /^(?:https?|mailto|tel|corla):/.test(address);
