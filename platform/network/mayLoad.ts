import { openUrl } from '@platform/device/openUrl';
import type { WebViewProps } from '../media/webView.types';

/** Whether a web view may load an address. Addresses for other apps are opened outside. */
export function mayLoad(url: string, shouldLoad: WebViewProps['shouldLoad']): boolean {
  if (shouldLoad?.({ url }) === false) return false;
  if (/^(https?|about|blob):/i.test(url)) return true;
  // Such as a phone number or a bank's app. Nothing happens if no app knows the address.
  openUrl(url).catch(() => undefined);
  return false;
}
