import { defineDevMenuScreen } from '@framework/env/devMenu/defineDevMenuScreen';
import { lazyComponent } from '@platform/network/lazyComponent';

/** Show and clear what the app has stored on the device. */
export const storageDevScreens = [
  defineDevMenuScreen(
    'AsyncStorage',
    lazyComponent(() => import('./AsyncStorageInspector')),
  ),
  defineDevMenuScreen(
    'SensitiveInfo',
    lazyComponent(() => import('./SecureStorageInspector')),
  ),
];
