import { defineDevMenuScreen } from '@framework/env/devMenu/defineDevMenuScreen';
import { lateComponent } from '@platform/lateComponent';
import { AsyncStorageDevScreen } from './AsyncStorageDevScreen';
import { SensitiveInfoDevScreen } from './SensitiveInfoDevScreen';

/** What the developer menu offers in the browser, where calls to outside services go no further than the page. */
export const devScreens = [
  AsyncStorageDevScreen,
  SensitiveInfoDevScreen,
  defineDevMenuScreen(
    'Vendor Calls',
    lateComponent(() => import('./VendorCallsInspector')),
  ),
];
