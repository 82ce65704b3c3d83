import { record } from '@platform/vendors/recorded';

/** Removes the cookies and the data of all web pages that were shown in the app. A browser keeps those of its frames. */
export async function clearWebPageData(): Promise<void> {
  record('webView', 'clearData');
}
