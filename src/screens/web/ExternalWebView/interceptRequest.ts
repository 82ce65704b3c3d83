import { openUrl } from '@platform/device/openUrl';
import type { Dispatch } from 'redux';
import { logError } from '@/core/logging/console';
import { handleIncomingLink } from '@/navigation/deepLinks/handleIncomingLink';
import { isOwnAddress } from '@/navigation/linking/isOwnAddress';

/** The web site's pages in whose place the app has screens. */
const REPLACED = /^\/(app|collections(?!\/types)|products)\/[^/]|^\/pages\/corla-app/;

/**
 * Whether a web page may load an address. A link to what the app has a screen for leads there, as from a mail, and the web
 * page stays open.
 */
export function interceptRequest(url: string, push: (path: string) => void, dispatch: Dispatch): boolean {
  if (/^mailto:/i.test(url)) {
    openUrl(url).catch(logError);
    return false;
  }
  if (!isOwnAddress(url) || !REPLACED.test(new URL(url).pathname)) return true;
  void handleIncomingLink(url, push, dispatch);
  return false;
}
