import { defineDevMenuScreen } from '@framework/env/devMenu/defineDevMenuScreen';
import { lazyComponent } from '@platform/network/lazyComponent';

/** Shows and clears the device's key-value store. */
export const AsyncStorageDevScreen = defineDevMenuScreen(
  'AsyncStorage',
  lazyComponent(() => import('./AsyncStorageInspector')),
);
