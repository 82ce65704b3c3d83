import { defineScreen } from '@/navigation/defineScreen';
import { withRouteParamTitle } from '@/navigation/screenOptions';
import { isExternalWebViewParams } from './params';

export default defineScreen({
  load: () => import('./WebView'),
  params: isExternalWebViewParams,
  options: withRouteParamTitle('', { useTopBar: true }),
});
