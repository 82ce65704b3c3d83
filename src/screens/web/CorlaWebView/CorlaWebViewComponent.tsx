import { content } from '@framework/env/env';
import { usePageLinks } from '@framework/web-page/usePageLinks';
import type { WebViewRequest } from '@platform/media/webView.types';
import { StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { LoadingScreen } from '@/components/ui/LoadingScreen';
import { useLocale } from '@/core/locale/useLocale';
import { isWebPageType, type WebPageType } from '@/navigation/linking/webPageTypes';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { AppWebView } from '@/screens/web/AppWebView/AppWebView';

/**
 * Returns a function that opens another of the retailer's pages. `LegalWebView`, which has no path, is pushed on top of
 * itself.
 */
function useOpenPage(): (type: WebPageType) => void {
  const navigation = useNavigation();
  const { name } = useRoute();
  const { open } = useNavigator();
  return (type) => {
    if (name === 'LegalWebView') navigation.dispatch(StackActions.push(name, { type }));
    else open(`/corla-webview/${type}`);
  };
}

/** The URLs of the retailer's web pages, by page and region. */
const corlaUrls = content.webPages;

const URL_SUFFIX = /\/?(?:#[\w-]+)?(?:\?.*)?$/;
const PAGE_URL_SUFFIX = /\/?(?:#[\w-]+)?$/;

/** Returns the page that a URL leads to, in any region. */
function findPageType(url: string): WebPageType | undefined {
  const target = url.replace(URL_SUFFIX, '');
  return Object.keys(corlaUrls)
    .filter(isWebPageType)
    .find((type) =>
      Object.values(corlaUrls[type]).some((url) => url && url.replace(PAGE_URL_SUFFIX, '') === target),
    );
}

export type CorlaWebViewProps = {
  type: WebPageType;
  /** The parameters that are added to the page's URL. */
  queries?: Readonly<Record<string, string>>;
  isInModal?: boolean;
  /** Runs instead of the app's own script before a page's content loads. */
  injectedJS?: string;
  handleLoadStart?: () => void;
  handleLoadEnd?: () => void;
};

/** One of the retailer's own pages, in the shopper's region. Links to another of these pages open its own screen. */
export function CorlaWebViewComponent({
  type,
  queries = {},
  isInModal,
  injectedJS,
  handleLoadStart,
  handleLoadEnd,
}: CorlaWebViewProps) {
  const locale = useLocale();
  const openPage = useOpenPage();
  const { getRights } = usePageLinks();
  if (!locale) return <LoadingScreen />;

  const pageUrl = corlaUrls[type][locale.region];
  const query = new URLSearchParams(queries).toString();
  const shouldLoad = ({ page: source, url }: WebViewRequest) => {
    const linkedType = findPageType(url);
    if (!linkedType || linkedType === type) return true;
    if (getRights(source).canOpenLinks) openPage(linkedType);
    return false;
  };
  return (
    <View style={styles.fill}>
      <AppWebView
        url={query ? `${pageUrl}?${query}` : pageUrl}
        isInModal={isInModal}
        onLoadEnd={handleLoadEnd}
        onLoadStart={handleLoadStart}
        shouldLoad={shouldLoad}
        showsLoading={false}
        {...(injectedJS && { scriptBeforeContent: injectedJS })}
      />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
