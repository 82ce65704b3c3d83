import { secureStorage } from '@platform/storage/secureStorage';
import { getAllKeys, multiSet } from '@platform/storage/storage';
import { recordedCalls } from '@platform/vendors/recordedCalls';
import { setCustomerId, setVoskCustomerId, storeVoskTokens } from '@/backend/client/secureItems';
import { getStorageValues, setStorageValues } from '@/core/storage/storage';
import { changeRegion } from './changeRegion';

test('changing the region restarts the app without the previous back-end session, feeds and user id', async () => {
  await setStorageValues({ region: 'US', geolocationCountry: 'US', cartId: 'kept', knownToServices: true });
  await multiSet([['/feeds/1/discover/US', '[]']]);
  await setCustomerId('7');
  await setVoskCustomerId('8');
  await storeVoskTokens({ accessToken: 'a', expiresAt: '1', refreshToken: 'r', refreshExpiresAt: '2' });
  await secureStorage('Customer-Account-Service').set('session of the old shop', 'kept');
  const stateAtRestart = new Promise((resolve) => {
    const assign = async () => {
      // A screen of the previous region still gets a response.
      await setCustomerId('7').catch(() => undefined);
      resolve({
        stored: await getStorageValues('region', 'geolocationCountry', 'cartId'),
        feeds: (await getAllKeys()).filter((key) => key.startsWith('/')),
        secrets: await secureStorage('Ecommerce-Service').keys(),
        user: recordedCalls.findLast(({ call }) => call === 'setUserId')?.args,
        sessions: await secureStorage('Customer-Account-Service').keys(),
      });
    };
    Object.assign(globalThis, { location: { assign } });
  });
  await changeRegion('JP');
  expect(await stateAtRestart).toEqual({
    stored: { region: 'JP', geolocationCountry: undefined, cartId: 'kept' },
    feeds: [],
    secrets: [],
    user: [null],
    sessions: ['session of the old shop'],
  });
});
