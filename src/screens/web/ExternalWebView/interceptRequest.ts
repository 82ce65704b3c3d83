import { openUrl } from '@platform/device/openUrl';
import type { Dispatch } from 'redux';
import { logError } from '@/core/logging/console';
import { handleIncomingLink, isSitesOwn } from '@/navigation/deepLinks/handleIncomingLink';
import { isOwnAddress } from '@/navigation/linking/isOwnAddress';

/** The language that may stand in front of the web site's paths, such as "/ja". */
const LANGUAGE = /^\/[a-z]{2}(-[a-z]{2})?(?=\/)/i;

/** The web site's pages in whose place the app has screens. */
const REPLACED = /^\/(app|collections|products)\/[^/?]|^\/pages\/corla-app\/?\?(.*&)?target=[^&]/;

/**
 * Whether a web page may load an address. A link to what the app has a screen for leads there, as from a mail, and the web
 * page stays open.
 */
export function interceptRequest(url: string, push: (path: string) => void, dispatch: Dispatch): boolean {
  if (/^mailto:/i.test(url)) {
    openUrl(url).catch(logError);
    return false;
  }
  if (!isOwnAddress(url)) return true;
  const { origin, pathname, search } = new URL(url);
  const path = pathname.replace(LANGUAGE, '');
  if (isSitesOwn(path) || !REPLACED.test(path + search)) return true;
  void handleIncomingLink(origin + path + search, push, dispatch);
  return false;
}
