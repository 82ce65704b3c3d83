import { isWebUrl } from '@platform/network/isWebUrl';
import { toLocalServiceUrl } from '@platform/network/localServiceUrl';
import { type RefObject, useEffect, useRef } from 'react';
import { useFrameMessages } from './useFrameMessages';
import type { WebViewProps } from './webView.types';
import { type PageActions, registerWebView } from './webViewControl';

/** A message from a page: its current URL, or a URL that it requests. */
type PageMessage = { type: 'page' | 'request'; url: string };

const isPageMessage = (data: unknown): data is PageMessage =>
  typeof data === 'object' &&
  data !== null &&
  ['page', 'request'].includes(Reflect.get(data, 'type')) &&
  typeof Reflect.get(data, 'url') === 'string';

/** Makes a frame behave like a phone's web view. It handles the page's messages, and records its history. */
export function useFramePage(frame: RefObject<HTMLIFrameElement | null>, props: WebViewProps) {
  const { url: startUrl, onLoadEnd, onLoadStart, onMessage, onNavigation, shouldLoad } = props;
  const history = useRef<string[]>([]);
  const isLoading = useRef(false);

  const getCurrentUrl = () => history.current.at(-1) ?? startUrl;
  const startLoading = (pages: string[]) => {
    history.current = pages;
    isLoading.current = true;
    onLoadStart?.(getCurrentUrl());
    reportPage();
  };
  const reportPage = () =>
    onNavigation?.({
      url: getCurrentUrl(),
      canGoBack: history.current.length > 1,
      loading: isLoading.current,
    });
  // Replaces the page without a new entry in the browser's history, which belongs to the app.
  const show = (url: string) => frame.current?.contentWindow?.location.replace(toLocalServiceUrl(url));

  const actions: PageActions = {
    request(url) {
      const isAllowed = shouldLoad?.({ url, page: getCurrentUrl() }) !== false && isWebUrl(url);
      if (isAllowed) {
        startLoading([...history.current, url]);
        show(url);
      }
      return isAllowed;
    },
    navigate: (navigation) => onNavigation?.(navigation),
    sendMessage: (text) => onMessage?.(text),
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: each `startUrl` starts its first page only once.
  useEffect(() => startLoading([...history.current, startUrl]), [startUrl]);

  useEffect(() => registerWebView(actions));

  const reportNewPage = (url: string) => {
    // A URL of another scheme could run code in the app when "back" leads to it.
    if (url === history.current.at(-1) || !isWebUrl(url)) return;
    // If the page was still loading, it has redirected; otherwise it has sent a form.
    startLoading(isLoading.current ? [...history.current.slice(0, -1), url] : [...history.current, url]);
  };

  useFrameMessages(frame, (data) => {
    if (typeof data === 'string') actions.sendMessage(data);
    else if (isPageMessage(data)) (data.type === 'page' ? reportNewPage : actions.request)(data.url);
  });

  return {
    goBack() {
      const pages = history.current.slice(0, -1);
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
