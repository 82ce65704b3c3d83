const ID_KEY = 'corla-device-id';

/** Returns an id that stays the same until the app is uninstalled. */
export async function getUniqueId(): Promise<string> {
  const stored = localStorage.getItem(ID_KEY);
  if (stored) return stored;
  const newId = crypto.randomUUID();
  localStorage.setItem(ID_KEY, newId);
  return newId;
}

export async function getMacAddress(): Promise<string> {
  return '02:00:00:00:00:00';
}

export async function getWebViewUserAgent(): Promise<string> {
  return navigator.userAgent;
}

export const getBundleId = (): string => 'com.corla.app';

export const getSystemVersion = (): string => '14';

/** Returns the manufacturer's name for the device. */
export const getModel = (): string => 'Browser';
