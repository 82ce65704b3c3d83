import { defineDevMenuScreen } from '@framework/env/devMenu/defineDevMenuScreen';
import { lateComponent } from '@platform/network/lateComponent';

/** Shows and clears the device's key-value store. */
export const AsyncStorageDevScreen = defineDevMenuScreen(
  'AsyncStorage',
  lateComponent(() => import('./AsyncStorageInspector')),
);
