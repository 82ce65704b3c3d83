import { env } from '@framework/env/env';
import { usePageLinks } from '@framework/web-page/usePageLinks';
import { type AllowedUrls, isUrlAllowed, normalizeUrl } from './allowedUrls';

/** The rules by which a web view on a page follows links. */
export type LinkRules = AllowedUrls & {
  /** URLs that the web view doesn't open. */
  specialUrls?: readonly { readonly captureUrl?: string }[];
  /** Whether the web pages may open any URL. */
  ignoreWebViewRedirects?: boolean;
};

/** The URL schemes that a web page may open outside its web view. Other schemes could trigger actions in any app. */
const getSafeSchemes = () => ['http', 'https', 'mailto', 'tel', env._urlScheme];

/**
 * Returns a function that decides whether a web view may load a URL. URLs that are not allowed open outside the web
 * view; for special URLs, see `specialUrls`.
 */
export function useShouldLoad({ ignoreWebViewRedirects, specialUrls = [], ...allowed }: LinkRules) {
  const { openLink } = usePageLinks();
  const openOutside = (url: string, page: string) => {
    const [scheme = ''] = url.split(':');
    if (getSafeSchemes().includes(scheme.toLowerCase())) openLink(url, page).catch(console.error);
    else console.error(`A page may not open "${scheme}:"`);
  };
  return (rawUrl: string, page: string): boolean => {
    const url = normalizeUrl(rawUrl);
    if (url.startsWith('about:')) return true;
    const isWebPage = url.startsWith('https://');
    const isPermitted = isWebPage && (ignoreWebViewRedirects || isUrlAllowed(url, allowed));
    if (!isPermitted) openOutside(url, page);
    if (!isWebPage || ignoreWebViewRedirects) return isPermitted;
    return (
      isPermitted && !specialUrls.some(({ captureUrl }) => captureUrl && normalizeUrl(captureUrl) === url)
    );
  };
}
