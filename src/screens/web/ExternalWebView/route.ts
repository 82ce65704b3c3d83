import { defineScreen } from '@/navigation/defineScreen';
import { withRouteParamTitle } from '@/navigation/screenOptions';
import { isPageParams } from './params';

export default defineScreen({
  load: () => import('./WebView'),
  params: isPageParams,
  options: withRouteParamTitle('', { useTopBar: true }),
});
