import { appVersion } from '@framework/env/env';
import {
  getBundleId,
  getMacAddress,
  getSystemVersion,
  getUniqueId,
  getWebViewUserAgent,
} from '@platform/device/device';

/** Returns the user agent that the app sends to the loyalty back-end and from its web views. */
export async function getUserAgent(): Promise<string> {
  const webView = await getWebViewUserAgent();
  return `${webView} Corla-App ${getBundleId()} v${appVersion} (android/${getSystemVersion()})`;
}

export const getDeviceId = async (): Promise<string> => (await getUniqueId()) || getMacAddress();
