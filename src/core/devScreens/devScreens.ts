import { defineDevMenuScreen } from '@framework/env/devMenu/defineDevMenuScreen';
import { lazyComponent } from '@platform/network/lazyComponent';
import { AsyncStorageDevScreen } from './AsyncStorageDevScreen';
import { SensitiveInfoDevScreen } from './SensitiveInfoDevScreen';

/** The developer menu's screens in the browser, where calls to outside services are only recorded. */
export const devScreens = [
  AsyncStorageDevScreen,
  SensitiveInfoDevScreen,
  defineDevMenuScreen(
    'Vendor Calls',
    lazyComponent(() => import('./VendorCallsInspector')),
  ),
];
