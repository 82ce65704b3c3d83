import { type RefObject, useEffect, useRef } from 'react';
import { mayLoad } from './mayLoad';
import { toReachableAddress } from './reachableAddress';
import { useFrameMessages } from './useFrameMessages';
import type { WebViewProps } from './webView.types';
import { type PageActions, showWebView } from './webViewControl';

/** What a page tells its frame: where it is, or where it wants to go. */
type Told = { type: 'page' | 'request'; url: string };

const isTold = (data: unknown): data is Told =>
  typeof data === 'object' &&
  data !== null &&
  ['page', 'request'].includes(Reflect.get(data, 'type')) &&
  typeof Reflect.get(data, 'url') === 'string';

/** Keeps the history of the page in a frame, as far as it is told, and does with it what a phone's web view does. */
export function useFramePage(frame: RefObject<HTMLIFrameElement | null>, props: WebViewProps) {
  const { address, onLoadEnd, onLoadStart, onMessage, onNavigation, shouldLoad } = props;
  const visited = useRef<string[]>([]);
  const isLoading = useRef(false);

  const begin = (pages: string[]) => {
    visited.current = pages;
    isLoading.current = true;
    onLoadStart?.();
    tellPlace();
  };
  const tellPlace = () =>
    onNavigation?.({
      url: visited.current.at(-1) ?? address,
      canGoBack: visited.current.length > 1,
      loading: isLoading.current,
    });
  // Replacing the page leaves the browser's own history to the app.
  const show = (url: string) => frame.current?.contentWindow?.location.replace(toReachableAddress(url));

  const actions: PageActions = {
    request(url) {
      const isAllowed = mayLoad(url, shouldLoad);
      if (isAllowed) {
        begin([...visited.current, url]);
        show(url);
      }
      return isAllowed;
    },
    navigate: (navigation) => onNavigation?.(navigation),
    say: (text) => onMessage?.(text),
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: the first page of each address begins once.
  useEffect(() => begin([...visited.current, address]), [address]);

  useEffect(() => showWebView(actions));

  const arrive = (url: string) => {
    if (url === visited.current.at(-1)) return;
    // Whoever is still loading was sent on; else the page has sent a form.
    if (isLoading.current) visited.current = [...visited.current.slice(0, -1), url];
    else begin([...visited.current, url]);
  };

  useFrameMessages(frame, (data) => {
    if (typeof data === 'string') actions.say(data);
    else if (isTold(data)) (data.type === 'page' ? arrive : actions.request)(data.url);
  });

  return {
    goBack() {
      const pages = visited.current.slice(0, -1);
      const last = pages.at(-1);
      if (last === undefined) return;
      begin(pages);
      show(last);
    },
    finishLoad() {
      isLoading.current = false;
      onLoadEnd?.();
      tellPlace();
    },
  };
}
