import { openUrl } from '@platform/device/openUrl';
import { logError } from '@/core/logging/console';
import { extractHandle } from '@/core/utilities/urls';
import { encodeSegment } from '@/navigation/linking/pathText';

/** The web site's parts that the app has screens of its own for. */
const screens = [
  ['/products/', '/shop/PDP/'],
  ['/collections/', '/shop/pindex/'],
] as const;

/** Whether a web page may load an address. Products, collections and mail addresses are opened outside of it. */
export function interceptRequest(url: string, push: (path: string) => void): boolean {
  if (/^mailto:/i.test(url)) {
    openUrl(url).catch(logError);
    return false;
  }
  const [address = ''] = url.split(/[?#]/);
  for (const [part, path] of screens) {
    const handle = address.includes(part) && extractHandle(address);
    if (!handle) continue;
    push(path + encodeSegment(handle));
    return false;
  }
  return true;
}
