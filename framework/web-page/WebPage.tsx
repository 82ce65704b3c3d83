import { WebView } from '@platform/media/webView';
import type { WebViewProps } from '@platform/media/webView.types';
import { isWebUrl } from '@platform/network/isWebUrl';
import { use, useRef } from 'react';
import { usePageLinks } from './usePageLinks';
import { WebPageActionsContext } from './WebPageActions';

export type WebPageProps = Omit<WebViewProps, 'shouldDownload'> & {
  /** Loads URLs here even if the app has a screen for them, for example in a checkout. */
  keepsAppLinksInPage?: boolean;
};

/**
 * A web page in the app. Every web page must be rendered by this component, so that the same rights apply to all: see
 * `pageRights.ts`. URLs rejected by `shouldLoad` are not opened in another app either.
 */
export function WebPage({ keepsAppLinksInPage = false, shouldLoad, ...view }: WebPageProps) {
  const { confirmDownload, findAppLink } = use(WebPageActionsContext);
  const { getRights, openLink } = usePageLinks();
  /** False while the alert is open and after a "no", because the page could ask again and again. */
  const mayAsk = useRef(true);
  return (
    <WebView
      {...view}
      shouldDownload={async ({ page }) => {
        const { download } = getRights(page);
        if (download !== 'asks' || !mayAsk.current) return download === 'begins';
        mayAsk.current = false;
        mayAsk.current = await confirmDownload(page);
        return mayAsk.current;
      }}
      shouldLoad={(request) => {
        if (shouldLoad?.(request) === false) return false;
        const { page, url } = request;
        if (/^(about|blob):/i.test(url) || (isWebUrl(url) && (keepsAppLinksInPage || !findAppLink(url))))
          return true;
        openLink(url, page).catch(() => undefined);
        return false;
      }}
    />
  );
}
