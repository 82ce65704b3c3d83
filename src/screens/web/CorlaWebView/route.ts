import { defineScreen } from '@/navigation/defineScreen';
import { getCorlaWebViewOptions } from '@/navigation/webPageOptions';
import { isPageParams } from './params';

export default defineScreen({
  load: () => import('./CorlaWebView'),
  params: isPageParams,
  options: getCorlaWebViewOptions,
});
