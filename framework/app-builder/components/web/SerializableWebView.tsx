import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { findShopForPages } from '@framework/app-builder/loader/shopForPages';
import { useFetched } from '@framework/app-builder/zones/shared/useFetched';
import { env } from '@framework/env/env';
import { eachOf, fieldsOf, readStrings, readText } from '@framework/guards/readers';
import { usePageLinks } from '@framework/web-page/usePageLinks';
import { WebPage } from '@framework/web-page/WebPage';
import type { WebViewHandle, WebViewNavigation } from '@platform/media/webView.types';
import { toLocalServiceUrl } from '@platform/network/localServiceUrl';
import { useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import { AnchorView } from '../AnchorView';
import type { CommonProps } from '../commonProps';
import { type AllowedUrls, isUrlAllowed, normalizeUrl } from './allowedUrls';
import { blockOnHosts } from './blockOnHosts';
import { WebViewFailure } from './WebViewStatus';

/** The rules by which a web view on a page follows links. */
type LinkRules = AllowedUrls & {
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
function useShouldLoad({ ignoreWebViewRedirects, specialUrls = [], ...allowed }: LinkRules) {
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
    const isSpecial = specialUrls.some(({ captureUrl }) => captureUrl && normalizeUrl(captureUrl) === url);
    return isPermitted && (ignoreWebViewRedirects || !isSpecial);
  };
}

/**
 * Converts the URL of a local service to that of the public site it replaces. Published pages are built with the public
 * URLs.
 */
function toPublicUrl(url: string, site = ''): string {
  const [origin = ''] = /^https:\/\/[^/]+/.exec(site) ?? [];
  const localOrigin = toLocalServiceUrl(origin);
  return url.startsWith(localOrigin) ? origin + url.slice(localOrigin.length) : url;
}

type Props = Omit<CommonProps, 'children'> &
  LinkRules & {
    /** A script that runs in each loaded web page, except where customers sign in or pay. */
    injectionPayload?: string;
    /** "desktop" selects the user agent of a desktop browser. Any other value keeps the web view's default. */
    selectedUserAgent?: string;
  };

const DESKTOP_USER_AGENT =
  'Mozilla/5.0 (Windows NT 10.0; Win64; x64) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/87.0.4280.88 Safari/537.36';

const blockOnPrivateHosts = async (script: string): Promise<string> => {
  const shop = findShopForPages();
  return shop ? blockOnHosts(await shop.getHostsWithoutPageScripts(), script) : script;
};

/** Shows web pages. Links lead only to the URLs that the page allows. */
function BaseSerializableWebView({
  domainWhiteList,
  ignoreWebViewRedirects,
  injectionPayload,
  selectedUserAgent,
  specialUrls,
  targetUrl,
  ...view
}: Props) {
  const script = useFetched(
    useMemo(
      () => (injectionPayload ? () => blockOnPrivateHosts(injectionPayload) : undefined),
      [injectionPayload],
    ),
  );
  const isReady = !injectionPayload || script.status !== 'loading';
  const shouldLoad = useShouldLoad({ domainWhiteList, ignoreWebViewRedirects, specialUrls, targetUrl });
  const shouldLoadPublicUrl = (url: string, page: string) =>
    shouldLoad(toPublicUrl(url, targetUrl && normalizeUrl(targetUrl)), page);
  const [currentUrl, setCurrentUrl] = useState<string>();
  const open = useEffectEvent((url?: string) => setCurrentUrl(url && shouldLoad(url, url) ? url : undefined));
  useEffect(() => open(targetUrl), [targetUrl]);

  const webView = useRef<WebViewHandle>(null);
  const lastUrl = useRef<string>(undefined);
  /** Checks each page after it has loaded, because the target of a server's redirect is known only then. */
  const checkNavigation = ({ canGoBack, url }: WebViewNavigation) => {
    if (url === lastUrl.current) return;
    lastUrl.current = url;
    if (shouldLoadPublicUrl(url, url)) return;
    if (canGoBack) webView.current?.goBack();
    else setCurrentUrl(undefined);
  };
  return (
    <AnchorView {...view}>
      {currentUrl && isReady && (
        <WebPage
          url={currentUrl}
          failure={WebViewFailure}
          onNavigation={checkNavigation}
          ref={webView}
          scriptAfterLoad={script.status === 'success' ? script.data : undefined}
          keepsAppLinksInPage
          shouldLoad={({ page: currentPage, url }) => shouldLoadPublicUrl(url, currentPage)}
          isInScrollView
          showsLoading={false}
          userAgent={selectedUserAgent === 'desktop' ? DESKTOP_USER_AGENT : undefined}
        />
      )}
    </AnchorView>
  );
}

export const SerializableWebView = bindComponent(BaseSerializableWebView, {
  ignoreWebViewRedirects: 'boolean',
  injectionPayload: 'text',
  selectedUserAgent: 'text',
  targetUrl: 'text',
  domainWhiteList: readStrings,
  specialUrls: eachOf(fieldsOf({ captureUrl: readText })),
});
