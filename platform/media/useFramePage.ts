import { isWebUrl } from '@platform/network/isWebUrl';
import { toReachableUrl } from '@platform/network/reachableUrl';
import { type RefObject, useEffect, useRef } from 'react';
import { useFrameMessages } from './useFrameMessages';
import type { WebViewProps } from './webView.types';
import { type PageActions, showWebView } from './webViewControl';

/** A message from a page: its current URL, or the one that it wants to load. */
type PageMessage = { type: 'page' | 'request'; url: string };

const isPageMessage = (data: unknown): data is PageMessage =>
  typeof data === 'object' &&
  data !== null &&
  ['page', 'request'].includes(Reflect.get(data, 'type')) &&
  typeof Reflect.get(data, 'url') === 'string';

/** Makes a frame behave like a phone's web view. It handles the page's messages, and keeps the page's history. */
export function useFramePage(frame: RefObject<HTMLIFrameElement | null>, props: WebViewProps) {
  const { url: startUrl, onLoadEnd, onLoadStart, onMessage, onNavigation, shouldLoad } = props;
  const visited = useRef<string[]>([]);
  const isLoading = useRef(false);

  const getPage = () => visited.current.at(-1) ?? startUrl;
  const startLoading = (pages: string[]) => {
    visited.current = pages;
    isLoading.current = true;
    onLoadStart?.(getPage());
    reportPage();
  };
  const reportPage = () =>
    onNavigation?.({
      url: getPage(),
      canGoBack: visited.current.length > 1,
      loading: isLoading.current,
    });
  // Replaces the page without a new entry in the browser's history, which belongs to the app.
  const show = (url: string) => frame.current?.contentWindow?.location.replace(toReachableUrl(url));

  const actions: PageActions = {
    request(url) {
      const isAllowed = shouldLoad?.({ url, page: getPage() }) !== false && isWebUrl(url);
      if (isAllowed) {
        startLoading([...visited.current, url]);
        show(url);
      }
      return isAllowed;
    },
    navigate: (navigation) => onNavigation?.(navigation),
    say: (text) => onMessage?.(text),
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: each `address` starts its first page only once.
  useEffect(() => startLoading([...visited.current, startUrl]), [startUrl]);

  useEffect(() => showWebView(actions));

  const reportNewPage = (url: string) => {
    // A URL of another scheme could run code in the app when "back" leads to it.
    if (url === visited.current.at(-1) || !isWebUrl(url)) return;
    // If the page was still loading, it has redirected; otherwise it has sent a form.
    startLoading(isLoading.current ? [...visited.current.slice(0, -1), url] : [...visited.current, url]);
  };

  useFrameMessages(frame, (data) => {
    if (typeof data === 'string') actions.say(data);
    else if (isPageMessage(data)) (data.type === 'page' ? reportNewPage : actions.request)(data.url);
  });

  return {
    goBack() {
      const pages = visited.current.slice(0, -1);
      const previous = pages.at(-1);
      if (previous === undefined) return;
      startLoading(pages);
      show(previous);
    },
    finishLoad() {
      isLoading.current = false;
      onLoadEnd?.();
      reportPage();
    },
  };
}
