import { isOwnUrl } from '@framework/env/isOwnUrl';
import { getHost } from '@framework/web-page/getHost';
import type { PageApp } from '@framework/web-page/PageApp';
import { i18n, keys } from '@/i18n/i18n';
import { isSitesOwn } from './handleIncomingLink';
import type { DeepLinks } from './useDeepLink';

/** The language that may stand in front of the web site's paths, such as "/ja". */
const LANGUAGE = /^\/[a-z]{2}(-[a-z]{2})?(?=\/)/i;

/** The web site's pages in whose place the app has screens. */
const REPLACED = /^\/(app|collections|products)\/[^/?]|^\/pages\/corla-app\/?\?(.*&)?target=[^&]/;

function findLink(url: string, isGateDue: boolean): string | undefined {
  if (/^corla:/i.test(url)) return url;
  if (isGateDue || !isOwnUrl(url)) return undefined;
  const { origin, pathname, search } = new URL(url);
  const path = pathname.replace(LANGUAGE, '');
  return !isSitesOwn(path) && REPLACED.test(path + search) ? origin + path + search : undefined;
}

async function allowsFile(page: string): Promise<boolean> {
  // Loaded only now, since the first screen asks nothing.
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
 * Has the links of web pages lead where they lead from a mail. Over a gate, where no path leads, the web site's pages load
 * in place of the app's screens.
 */
export const createPageApp = ({ followPage }: DeepLinks, isGateDue: boolean): PageApp => ({
  allowsFile,
  findLink: (url) => findLink(url, isGateDue),
  follow: followPage,
});
