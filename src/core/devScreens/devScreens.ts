import { defineDevMenuScreen } from '@framework/env/devMenu/defineDevMenuScreen';
import { lazyComponent } from '@platform/network/lazyComponent';
import { storageDevScreens } from './storageDevScreens';

/** The developer menu's screens in the browser, where calls to outside services are only recorded. */
export const devScreens = [
  ...storageDevScreens,
  defineDevMenuScreen(
    'Vendor Calls',
    lazyComponent(() => import('./VendorCallsInspector')),
  ),
];
