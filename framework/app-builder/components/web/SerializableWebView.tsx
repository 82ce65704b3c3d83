import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { findShopForPages } from '@framework/app-builder/loader/shopForPages';
import { useFetched } from '@framework/app-builder/zones/shared/useFetched';
import { eachOf, fieldsOf, readStrings, readText } from '@framework/guards/readers';
import { WebPage } from '@framework/web-page/WebPage';
import type { WebViewHandle, WebViewNavigation } from '@platform/media/webView.types';
import { toLocalServiceUrl } from '@platform/network/localServiceUrl';
import { useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import { AnchorView } from '../AnchorView';
import type { CommonProps } from '../commonProps';
import { normalizeUrl } from './allowedUrls';
import { blockOnHosts } from './blockOnHosts';
import { type LinkRules, useShouldLoad } from './useShouldLoad';
import { WebViewFailure } from './WebViewStatus';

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
