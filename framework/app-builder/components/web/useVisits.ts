import { createActionCreator } from '@framework/app-builder/store/actions';
import { useActionCreator } from '@framework/app-builder/store/hooks';
import { env } from '@framework/env/env';
import { useWayOut } from '@framework/web-page/useWayOut';
import { type AllowedUrls, isAllowed, toReported } from './allowedUrls';

/** Asks the page's store to go to another URL. */
const RouterOpen = createActionCreator({
  actionKey: 'Router.open',
  callback: (url: string) => url,
});

/** The rules by which a web view on a page follows links. */
export type VisitRules = AllowedUrls & {
  /** Addresses at which a route of the app opens in place of the web page. */
  specialUrls?: readonly { readonly captureUrl?: string; readonly redirectUrl?: string }[];
  /** Whether the web pages may lead to any URL. */
  ignoreWebViewRedirects?: boolean;
};

/** The kinds of URLs that a web page may open outside its web view. Other kinds could do anything on the phone. */
const getHarmlessKinds = () => ['http', 'https', 'mailto', 'tel', env._urlScheme];

/**
 * Tells whether a web view may show a URL, to which another page leads. Those that are not allowed open outside the web
 * view, and a special address opens its route in the app.
 */
export function useVisits({ ignoreWebViewRedirects, specialUrls = [], ...allowed }: VisitRules) {
  const openRoute = useActionCreator(RouterOpen);
  const { getRights, leave } = useWayOut();
  const open = (url: string, page: string) => {
    const [kind = ''] = url.split(':');
    if (getHarmlessKinds().includes(kind.toLowerCase())) leave(url, page).catch(console.error);
    else console.error(`A page may not open "${kind}:"`);
  };
  return (written: string, page: string): boolean => {
    const url = toReported(written);
    if (url.startsWith('about:')) return true;
    const isWebPage = url.startsWith('https://');
    const isWelcome = isWebPage && (ignoreWebViewRedirects || isAllowed(url, allowed));
    if (!isWelcome) open(url, page);
    if (!isWebPage || ignoreWebViewRedirects) return isWelcome;
    const special = specialUrls.find(({ captureUrl }) => captureUrl && toReported(captureUrl) === url);
    if (special?.redirectUrl && getRights(page).screen) openRoute(special.redirectUrl);
    return isWelcome && !special;
  };
}
