import { i18n, keys } from '@/i18n/i18n';
import { defineScreen } from '@/navigation/defineScreen';
import { withRouteParamTitle } from '@/navigation/screenOptions';
import { isExternalWebViewParams } from '@/screens/web/ExternalWebView/params';

/** A web page in the ID tab. */
export default defineScreen({
  load: () => import('@/screens/web/ExternalWebView/WebView'),
  theme: 'dark',
  params: isExternalWebViewParams,
  options: (scene) => withRouteParamTitle(i18n.string(keys.screenTitles.id), { useTopBar: true })(scene),
});
