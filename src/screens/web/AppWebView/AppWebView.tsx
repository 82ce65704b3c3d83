import type { WebViewNavigation, WebViewProps } from '@platform/webView.types';
import { LoadingScreen } from '@/components/ui/LoadingScreen/LoadingScreen';
import { lazyScreen } from '@/navigation/lazyScreen';
import { corlaJS } from './corlaJS';
import { usePageHistory } from './usePageHistory';
import { useUserAgent } from './useUserAgent';

const WebView = lazyScreen(async () => ({ default: (await import('@platform/webView')).WebView }));

type Props = Omit<WebViewProps, 'canPullToRefresh' | 'ref' | 'userAgent'> & {
  /** Whoever pulls a modal down wants to close it. */
  isInModal?: boolean;
  /** Tells a page after which the ones before it mean nothing any more: back leaves the screen from there. */
  isLastPage?: (url: string) => boolean;
};

/** A page of the web inside the app: it knows the app by its name, and the system's back leads through its pages. */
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
