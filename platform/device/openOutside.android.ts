import { requireNativeModule } from 'expo';

/** Opens a web page's link in the app that it belongs to. Fails if there is none. See `native/OutsideLink.kt`. */
export const openOutside = (link: string): Promise<void> =>
  requireNativeModule<{ open(link: string): Promise<void> }>('OutsideLink').open(link);
