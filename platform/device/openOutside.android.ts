import { requireNativeModule } from 'expo';

/**
 * Opens a web page's link in the app that it belongs to, and gives back a link that belongs to this app. Fails if there is
 * none. See `native/OutsideLink.kt`.
 */
export const openOutside = (link: string): Promise<string | null> =>
  requireNativeModule<{ open(link: string): Promise<string | null> }>('OutsideLink').open(link);
