import { openUrl } from '@platform/device/openUrl';
import { logError } from '@/core/logging/console';
import { encodeSegment, splitAtQuery } from '@/navigation/linking/pathText';

/** The web site's parts that the app has screens of its own for. */
const screens = [
  ['/products/', '/shop/PDP/'],
  ['/collections/', '/shop/pindex/'],
] as const;

const getLastSegment = (url: string): string => splitAtQuery(url)[0].split('#')[0]?.split('/').at(-1) ?? '';

/** Whether a web page may load an address. Products, collections and mail addresses are opened outside of it. */
export function interceptRequest(url: string, push: (path: string) => void): boolean {
  if (/^mailto:/i.test(url)) {
    openUrl(url).catch(logError);
    return false;
  }
  for (const [part, path] of screens) {
    const handle = url.includes(part) && getLastSegment(url);
    if (!handle) continue;
    push(path + encodeSegment(handle));
    return false;
  }
  return true;
}
