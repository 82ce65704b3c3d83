import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import type { Guarded } from '@/core/guards/g';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { AppWebView } from '@/screens/web/AppWebView/AppWebView';
import { getPageAddress } from './getPageAddress';
import { interceptRequest } from './interceptRequest';
import type { isPageParams } from './params';

/** Any page of the web, inside the app. */
export default function WebView({ params }: { params: Guarded<typeof isPageParams> }) {
  const { push } = useNavigator();
  const script = params.injectedJavaScriptBeforeContentLoaded ?? params.injectedJS;
  return (
    <ScreenWrapper scroll={false} sentryLabel={i18n.string(keys.screenIds.webView)} showTopDivider>
      <AppWebView
        address={getPageAddress(params.uri, params)}
        shouldLoad={({ url }) => interceptRequest(url, push)}
        {...(script && { scriptBeforeContent: script })}
      />
    </ScreenWrapper>
  );
}
