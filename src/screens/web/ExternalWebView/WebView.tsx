import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { isPathValue } from '@/navigation/linking/queryData';
import type { ScreenParams } from '@/navigation/routes';
import { AppWebView } from '@/screens/web/AppWebView/AppWebView';

/** The screen's own parameters. All others of its link are added to the URL of the web page. */
const SCREEN_PARAMS = new Set([
  'uri',
  'title',
  'injectedJavaScriptBeforeContentLoaded',
  'drawingCheckout',
  'drawingId',
]);

/** Returns the URL of the web page to open, with the parameters that the link contains for it. */
function getPageUrl(uri: string, params: object): string {
  const query = new URLSearchParams();
  for (const [name, value] of Object.entries(params)) {
    if (!SCREEN_PARAMS.has(name) && isPathValue(value)) query.set(name, String(value));
  }
  const queryString = query.toString();
  return queryString ? `${uri}${uri.includes('?') ? '&' : '?'}${queryString}` : uri;
}

/** Any web page, inside the app. */
export default function WebView({ params }: { params: ScreenParams<'ExternalWebView'> }) {
  const script = params.injectedJavaScriptBeforeContentLoaded;
  return (
    <ScreenWrapper scroll={false} showTopDivider>
      <AppWebView url={getPageUrl(params.uri, params)} {...(script && { scriptBeforeContent: script })} />
    </ScreenWrapper>
  );
}
