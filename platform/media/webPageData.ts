import { recordCall } from '@platform/vendors/recordedCalls';

/**
 * Removes the cookies and the data of all web pages that were shown in the app. Not possible for frames in browsers.
 */
export async function clearWebPageData(): Promise<void> {
  recordCall('webView', 'clearData');
}
