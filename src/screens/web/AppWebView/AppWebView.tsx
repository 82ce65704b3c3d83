import type { WebViewNavigation, WebViewProps } from '@platform/webView.types';
import { LoadingScreen } from '@/components/ui/LoadingScreen/LoadingScreen';
import { lazyScreen } from '@/navigation/lazyScreen';
import { corlaJS } from './corlaJS';
import { usePageHistory } from './usePageHistory';
import { useUserAgent } from './useUserAgent';

const WebView = lazyScreen(async () => ({ default: (await import('@platform/webView')).WebView }));

type Props = Omit<WebViewProps, 'canPullToRefresh' | 'ref' | 'userAgent'> & {
  /** In a modal, pulling down does not reload the page: it closes the modal. */
  isInModal?: boolean;
  /** Whether "back" leaves the screen from this page, and does not lead to the pages before it. */
  isLastPage?: (url: string) => boolean;
};

/** A web page inside the app. The user agent names the app, and the system's "back" leads through the visited pages. */
export function AppWebView({ isInModal = false, isLastPage, onNavigation, ...props }: Props) {
  const userAgent = useUserAgent();
  const { ref, setCanGoBack } = usePageHistory(isInModal);
  if (!userAgent) return <LoadingScreen />;
  const follow = (page: WebViewNavigation) => {
    setCanGoBack(page.canGoBack && !isLastPage?.(page.url));
    onNavigation?.(page);
  };
  return (
    <WebView
      canPullToRefresh={!isInModal}
      scriptBeforeContent={corlaJS}
      {...props}
      onNavigation={follow}
      ref={ref}
      userAgent={userAgent}
    />
  );
}
