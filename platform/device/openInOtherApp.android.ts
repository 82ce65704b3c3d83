import { requireNativeModule } from 'expo';

/**
 * Opens a web page's link in the app that it belongs to, or returns the link if it belongs to this app. Fails if no app
 * can open it. See `native/OutsideLink.kt`.
 */
export const openInOtherApp = (link: string): Promise<string | null> =>
  requireNativeModule<{ open(link: string): Promise<string | null> }>('OutsideLink').open(link);
