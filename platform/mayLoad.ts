import { openUrl } from '@platform/openUrl';
import type { WebViewProps } from './webView.types';

/** Whether a web view goes to an address that its page asks for. */
export function mayLoad(url: string, shouldLoad: WebViewProps['shouldLoad']): boolean {
  if (shouldLoad?.({ url }) === false) return false;
  if (/^(https?|about|blob):/i.test(url)) return true;
  // A phone number or a bank's app; without one that knows the address, nothing happens.
  openUrl(url).catch(() => undefined);
  return false;
}
