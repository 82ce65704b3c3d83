import { record } from '@platform/vendors/recorded';

/** Removes the cookies and the data of all web pages that were shown in the app. Browsers keep those of frames. */
export async function clearWebPageData(): Promise<void> {
  record('webView', 'clearData');
}
