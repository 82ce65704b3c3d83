import { content } from '@framework/env/env';
import { useWayOut } from '@framework/web-page/useWayOut';
import type { WebViewRequest } from '@platform/media/webView.types';
import { StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { LoadingScreen } from '@/components/ui/LoadingScreen/LoadingScreen';
import { useLocale } from '@/core/locale/useLocale';
import { isWebPageType, type WebPageType } from '@/navigation/linking/webPageTypes';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { AppWebView } from '@/screens/web/AppWebView/AppWebView';

/** Opens another of the retailer's pages. Over a gate, where no path leads, it opens on top of the page before. */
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

const CLOSING = /\/?(?:#[\w-]+)?(?:\?.*)?$/;
const CLOSING_OF_PAGE = /\/?(?:#[\w-]+)?$/;

/** The page that a URL leads to, in whichever region. */
function findPageType(url: string): WebPageType | undefined {
  const asked = url.replace(CLOSING, '');
  return Object.keys(corlaUrls)
    .filter(isWebPageType)
    .find((type) =>
      Object.values(corlaUrls[type]).some((url) => url && url.replace(CLOSING_OF_PAGE, '') === asked),
    );
}

export type CorlaWebViewProps = {
  type: WebPageType;
  /** The parameters that are added to the page's URL. */
  queries?: Readonly<Record<string, string>>;
  isInModal?: boolean;
  /** Runs in place of the app's own script before a page's content loads. */
  injectedJS?: string;
  handleLoadStart?: () => void;
  handleLoadEnd?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
};

/** One of the retailer's own pages, as the shopper's region has it. Links to another one open that one's screen. */
export function CorlaWebViewComponent({
  type,
  queries = {},
  isInModal,
  injectedJS,
  handleLoadStart,
  handleLoadEnd,
  containerStyle,
}: CorlaWebViewProps) {
  const locale = useLocale();
  const openPage = useOpenPage();
  const { getRights } = useWayOut();
  if (!locale) return <LoadingScreen />;

  const page = corlaUrls[type][locale.region];
  const query = new URLSearchParams(queries).toString();
  const shouldLoad = ({ page: asking, url }: WebViewRequest) => {
    const other = findPageType(url);
    if (!other || other === type) return true;
    if (getRights(asking).screen) openPage(other);
    return false;
  };
  return (
    <View style={[styles.fill, containerStyle]}>
      <AppWebView
        url={query ? `${page}?${query}` : page}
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
