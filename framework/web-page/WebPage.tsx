import { WebView } from '@platform/media/webView';
import type { WebViewProps } from '@platform/media/webView.types';
import { isWebUrl } from '@platform/network/isWebUrl';
import { use, useRef } from 'react';
import { PageAppContext } from './PageApp';
import { useWayOut } from './useWayOut';

export type WebPageProps = Omit<WebViewProps, 'mayDownload'> & {
  /** Loads URLs here even if the app has a screen for them, for example in a checkout. */
  keepsLinks?: boolean;
};

/**
 * A web page in the app. Every web page must be rendered by this component, so that the same rights apply to all: see
 * `pageRights.ts`. URLs rejected by `shouldLoad` are not opened in another app either.
 */
export function WebPage({ keepsLinks = false, shouldLoad, ...view }: WebPageProps) {
  const { allowsFile, findLink } = use(PageAppContext);
  const { getRights, leave } = useWayOut();
  /** False while the alert is open and after a "no", because the page could ask again and again. */
  const mayAsk = useRef(true);
  return (
    <WebView
      {...view}
      mayDownload={async ({ page }) => {
        const { download } = getRights(page);
        if (download !== 'asks' || !mayAsk.current) return download === 'begins';
        mayAsk.current = false;
        mayAsk.current = await allowsFile(page);
        return mayAsk.current;
      }}
      shouldLoad={(request) => {
        if (shouldLoad?.(request) === false) return false;
        const { page, url } = request;
        if (/^(about|blob):/i.test(url) || (isWebUrl(url) && (keepsLinks || !findLink(url)))) return true;
        leave(url, page).catch(() => undefined);
        return false;
      }}
    />
  );
}
