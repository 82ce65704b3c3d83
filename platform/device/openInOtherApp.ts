import { openUrl } from '@platform/device/openUrl';

/** Opens a web page's link in the app that it belongs to. */
export async function openInOtherApp(link: string): Promise<string | null> {
  await openUrl(link);
  return null;
}
