import { siteStorage } from './siteStorage';

/** Facts of the device and of the installed app. */

const ID_KEY = 'corla-device-id';

/** An id that stays the same as long as the app is installed. */
export async function getUniqueId(): Promise<string> {
  const stored = siteStorage().getItem(ID_KEY);
  if (stored) return stored;
  const made = crypto.randomUUID();
  siteStorage().setItem(ID_KEY, made);
  return made;
}

export async function getMacAddress(): Promise<string> {
  return '02:00:00:00:00:00';
}

export async function getWebViewUserAgent(): Promise<string> {
  return navigator.userAgent;
}

export const getBundleId = (): string => 'com.corla.app';

export const getSystemVersion = (): string => '14';

/** What its maker calls the device. */
export const getModel = (): string => 'Browser';
