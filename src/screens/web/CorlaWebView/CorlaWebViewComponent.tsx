import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { LoadingScreen } from '@/components/ui/LoadingScreen/LoadingScreen';
import { useLocale } from '@/core/locale/useLocale';
import type { WebPageType } from '@/navigation/linking/webPageTypes';
import { AppWebView } from '@/screens/web/AppWebView/AppWebView';
import { corlaUrls, findPageType } from './corlaUrls';
import { useOpenPage } from './useOpenPage';

export type CorlaWebViewProps = {
  type: WebPageType;
  /** The parameters that are added to the page's address. */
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
  if (!locale) return <LoadingScreen />;

  const page = corlaUrls[type][locale.region || 'US'];
  const query = new URLSearchParams(queries).toString();
  const shouldLoad = ({ url }: { url: string }) => {
    const other = findPageType(url);
    if (!other || other === type) return true;
    openPage(other);
    return false;
  };
  return (
    <View style={[styles.fill, containerStyle]}>
      <AppWebView
        address={query ? `${page}?${query}` : page}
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
