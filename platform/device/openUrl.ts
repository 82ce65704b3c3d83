import deployment from '@deployment';
import { toReachableAddress } from '@platform/network/reachableAddress';
import { record } from '@platform/vendors/recorded';

const PRODUCT_PAGE = /^(?:\/collections\/[^/]+)?\/products\/[^/?#]/;

/** Whether a phone would open an address in this app: its own links, and product pages of the web sites. */
function belongsToApp(address: string): boolean {
  if (address.startsWith('corla://')) return true;
  const reachable = toReachableAddress(address);
  return deployment.browser.sites.some(
    (site) => reachable.startsWith(site) && PRODUCT_PAGE.test(reachable.slice(site.length)),
  );
}

/**
 * Opens an address outside of the app: a web page, "mailto:", "tel:" or "geo:". Links to this app are followed inside
 * it.
 */
export async function openUrl(address: string): Promise<void> {
  record('openUrl', 'openUrl', address);
  if (belongsToApp(address)) dispatchEvent(new CustomEvent('corla-link', { detail: address }));
  else window.open(address, '_blank', 'noopener');
}

/** Browsers open only these kinds of addresses. */
export const canOpenUrl = async (address: string): Promise<boolean> =>
  /^(?:https?|mailto|tel|corla):/.test(address);
