import { requireNativeModule } from 'expo';

export const clearWebPageData = (): Promise<void> =>
  requireNativeModule<{ clear(): Promise<void> }>('WebPageData').clear();
