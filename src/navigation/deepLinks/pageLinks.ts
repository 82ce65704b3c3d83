import { isOwnUrl } from '@framework/env/isOwnUrl';
import { getHost } from '@framework/web-page/getHost';
import type { WebPageActions } from '@framework/web-page/WebPageActions';
import { i18n, keys } from '@/i18n/i18n';
import { followPageLink } from './followLinks';
import { isWebOnlyPath } from './handleIncomingLink';

/** The optional language at the start of the web site's paths, such as "/ja". */
const LANGUAGE = /^\/[a-z]{2}(-[a-z]{2})?(?=\/)/i;

/** The paths of the web site's pages that the app replaces with its own screens. */
const APP_PAGES = /^\/(app|collections|products)\/[^/?]|^\/pages\/corla-app\/?\?(.*&)?target=[^&]/;

function findLink(url: string, isGateDue: boolean): string | undefined {
  if (/^corla:/i.test(url)) return url;
  if (isGateDue || !isOwnUrl(url)) return undefined;
  const { origin, pathname, search } = new URL(url);
  const path = pathname.replace(LANGUAGE, '');
  return !isWebOnlyPath(path) && APP_PAGES.test(path + search) ? origin + path + search : undefined;
}

async function confirmDownload(page: string): Promise<boolean> {
  // Imported lazily, since the first screen doesn't need it.
  const { showAlert } = await import('@platform/device/alert');
  return new Promise((resolve) =>
    showAlert({
      title: i18n.string(keys.download.question),
      message: getHost(page),
      buttons: [
        { label: i18n.string(keys.appSettings.cancel), onPress: () => resolve(false) },
        { label: i18n.string(keys.download.save), onPress: () => resolve(true) },
      ],
    }),
  );
}

/**
 * Makes the links of web pages open the same screens as links in e-mails. While a gate is visible, the web site's
 * pages load instead.
 */
export const createWebPageActions = (isGateDue: boolean): WebPageActions => ({
  confirmDownload,
  findAppLink: (url) => findLink(url, isGateDue),
  openAppLink: followPageLink,
});
