import { inspect } from 'node:util';
import { REGION_CODES } from '@config/settings';
import type { RegionCode } from '@framework/env/config';
import { recorded } from '@platform/recorded';
import { setDefaults } from '@platform/remoteConfig';
import { goods } from '@services/seed/goods';
import { signIn } from '@services/testing/signIn';
import type { Running } from '@services/testing/startServices';
import { startServicesForApp } from '@services/testing/startServicesForApp';
import { getValidCustomerAccountAccessToken } from '@/commerce/customerAccount/session';
import { startCrashReporting } from '@/core/logging/startCrashReporting';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { setStorageValues } from '@/core/storage/storage';
import { startAttestation } from '@/state/launch/attestation';
import { handOverStore } from '@/state/launch/handOverStore';
import { store } from '@/state/store';
import { addToCart, fetchCart } from './cart';

test('x', async () => {
  const running = await startServicesForApp();
  const t = await signIn(running, 'JP', 'june@corla.test');
  console.log(t);
  await running.close();
});
