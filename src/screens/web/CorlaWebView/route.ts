import { defineScreen } from '@/navigation/defineScreen';
import { getCorlaWebViewOptions } from '@/navigation/webPageOptions';
import { isCorlaWebViewParams } from './params';

export default defineScreen({
  load: () => import('./CorlaWebView'),
  params: isCorlaWebViewParams,
  options: getCorlaWebViewOptions,
});
