import { openUrl } from '@platform/device/openUrl';

/**
 * Opens a web page's link in the app that it belongs to. Returns the link instead if it belongs to this app, which
 * never happens in a browser.
 */
export async function openInOtherApp(link: string): Promise<string | null> {
  await openUrl(link);
  return null;
}
