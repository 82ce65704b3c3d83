import type { WebPageProps } from '@framework/web-page/WebPage';
import type { WebViewHandle, WebViewNavigation } from '@platform/media/webView.types';
import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { LoadingScreen } from '@/components/ui/LoadingScreen';
import { logError } from '@/core/logging/console';
import { getUserAgent } from '@/core/utilities/device';
import { i18n, keys } from '@/i18n/i18n';
import { lazyScreen } from '@/navigation/lazyScreen';
import { PageFailure } from './PageFailure';
import { useHostTitle } from './useHostTitle';

/** Returns the user agent for web pages, or `undefined` until the platform has returned it. */
function useUserAgent(): string | undefined {
  const [userAgent, setUserAgent] = useState<string>();
  useEffect(() => {
    getUserAgent().then(setUserAgent).catch(logError);
  }, []);
  return userAgent;
}

/** Returns whether an action comes from a back button or gesture. In a modal, `POP` comes from the close button. */
const isBack = (type: string, isInModal: boolean) => type === 'GO_BACK' || (type === 'POP' && !isInModal);

/** Makes "back" go through the visited pages before it leaves the screen. */
function usePageHistory(isInModal: boolean) {
  const navigation = useNavigation();
  const ref = useRef<WebViewHandle>(null);
  const [canGoBack, setCanGoBack] = useState(false);
  usePreventRemove(canGoBack, ({ data: { action } }) => {
    if (isBack(action.type, isInModal)) ref.current?.goBack();
    else navigation.dispatch(action);
  });
  return { ref, setCanGoBack };
}

/** Adds a class that makes the retailer's pages hide their own header and menu. */
const corlaJS = `document.documentElement.classList.add('corla-app'); true;`;

const WebPage = lazyScreen(async () => ({ default: (await import('@framework/web-page/WebPage')).WebPage }));

type Props = Omit<WebPageProps, 'canPullToRefresh' | 'failure' | 'ref' | 'userAgent'> & {
  /** In a modal, pulling down closes the modal instead of reloading the page. */
  isInModal?: boolean;
  /** Returns whether "back" leaves the screen from this page, instead of returning to the previous pages. */
  isLastPage?: (url: string) => boolean;
};

/**
 * A web page inside the app. The user agent contains the app's name, and the system's "back" goes through the visited
 * pages.
 */
export function AppWebView({ isInModal = false, isLastPage, onLoadStart, onNavigation, ...props }: Props) {
  const userAgent = useUserAgent();
  const { ref, setCanGoBack } = usePageHistory(isInModal);
  const showHost = useHostTitle(props.url);
  if (!userAgent) return <LoadingScreen />;
  const handleNavigation = (page: WebViewNavigation) => {
    setCanGoBack(page.canGoBack && !isLastPage?.(page.url));
    onNavigation?.(page);
  };
  return (
    <WebPage
      canPullToRefresh={!isInModal}
      failure={PageFailure}
      scriptBeforeContent={corlaJS}
      {...props}
      downloadMessages={{
        started: i18n.string(keys.download.begun),
        denied: i18n.string(keys.download.refused),
      }}
      onLoadStart={(page) => {
        // A modal has no title, and a checkout keeps its own.
        if (!isInModal && !props.keepsAppLinksInPage) showHost(page);
        onLoadStart?.(page);
      }}
      onNavigation={handleNavigation}
      ref={ref}
      userAgent={userAgent}
    />
  );
}
