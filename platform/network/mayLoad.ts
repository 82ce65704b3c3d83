import { openUrl } from '@platform/device/openUrl';
import type { WebViewProps } from '@platform/media/webView.types';

export const isWebAddress = (address: string): boolean => /^https?:/i.test(address);

/**
 * Gives what Android's own kind of link stands for: an address, and a web page in case that no app knows it. The app that
 * the link names is left out, since a page must not choose what is started.
 *
 *     intent://maps.test/to#Intent;scheme=https;package=test.maps;S.browser_fallback_url=https%3A%2F%2Fmaps.test;end
 */
function readIntent(link: string): string[] {
  const [, place = '', details = ''] = /^intent:(.*)#Intent;(.*)$/is.exec(link) ?? [];
  const read = (name: string) => {
    const detail = details.split(';').find((text) => text.startsWith(`${name}=`));
    return detail && decodeURIComponent(detail.slice(name.length + 1));
  };
  const scheme = read('scheme');
  const page = read('S.browser_fallback_url');
  return [...(scheme ? [`${scheme}:${place}`] : []), ...(page && isWebAddress(page) ? [page] : [])];
}

/** Opens the first of the addresses that an app knows. */
async function openOutside(url: string): Promise<void> {
  for (const address of /^intent:/i.test(url) ? readIntent(url) : [url]) {
    try {
      return await openUrl(address);
    } catch {
      // No app knows it.
    }
  }
}

/** Whether a web view may load an address. Addresses for other apps are opened outside, such as a phone number. */
export function mayLoad(url: string, shouldLoad: WebViewProps['shouldLoad']): boolean {
  if (shouldLoad?.({ url }) === false) return false;
  if (isWebAddress(url) || /^(about|blob):/i.test(url)) return true;
  openOutside(url).catch(() => undefined);
  return false;
}
