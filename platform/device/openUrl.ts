import deployment from '@deployment';
import { toLocalServiceUrl } from '@platform/network/localServiceUrl';
import { recordCall } from '@platform/vendors/recordedCalls';

const PRODUCT_PAGE = /^(?:\/collections\/[^/]+)?\/products\/[^/?#]/;

/** Returns whether a phone would open a URL in this app: its own links, and product pages of the web sites. */
function belongsToApp(url: string): boolean {
  if (url.startsWith('corla://')) return true;
  const reachable = toLocalServiceUrl(url);
  return deployment.browser.sites.some(
    (site) => reachable.startsWith(site) && PRODUCT_PAGE.test(reachable.slice(site.length)),
  );
}

/**
 * Opens a URL outside of the app: a web page, "mailto:", "tel:" or "geo:". Links to this app are followed inside it.
 */
export async function openUrl(url: string): Promise<void> {
  recordCall('openUrl', 'openUrl', url);
  if (belongsToApp(url)) dispatchEvent(new CustomEvent('corla-link', { detail: url }));
  else window.open(url, '_blank', 'noopener');
}

/** Browsers open only these schemes. */
export const canOpenUrl = async (url: string): Promise<boolean> => /^(?:https?|mailto|tel|corla):/.test(url);
