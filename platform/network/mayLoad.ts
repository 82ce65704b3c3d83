import { openOutside } from '@platform/device/openOutside';
import type { WebViewProps } from '@platform/media/webView.types';
import { isWebAddress } from './isWebAddress';

/** Whether a web view may load an address. Addresses for other apps are opened outside, such as a phone number. */
export function mayLoad(url: string, shouldLoad: WebViewProps['shouldLoad']): boolean {
  if (shouldLoad?.({ url }) === false) return false;
  if (isWebAddress(url) || /^(about|blob):/i.test(url)) return true;
  openOutside(url).catch(() => undefined);
  return false;
}
