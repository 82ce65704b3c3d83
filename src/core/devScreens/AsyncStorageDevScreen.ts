import { defineDevMenuScreen } from '@framework/env/devMenu/defineDevMenuScreen';
import { lazy } from 'react';

/** Shows and clears the device's key-value store. */
export const AsyncStorageDevScreen = defineDevMenuScreen(
  'AsyncStorage',
  lazy(() => import('./AsyncStorageInspector')),
);
