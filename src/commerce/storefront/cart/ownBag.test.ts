import { multiSet } from '@platform/storage/storage';
import { fetchAndSyncLocale } from '@/core/locale/getLocale';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { getStorageValue, setStorageValue } from '@/core/storage/storage';
import { connectStore } from '@/core/store/connectedStore';
import { store } from '@/state/store';
import { readCartId, writeCartId } from './ownBag';

async function switchRegion(region: string): Promise<void> {
  await setStorageValue(AsyncStorageKeys.Region, region);
  await fetchAndSyncLocale();
}

beforeAll(() => connectStore(store));

test('each region has a bag for a guest and one for a member', async () => {
  for (const region of ['US', 'JP']) {
    await switchRegion(region);
    await writeCartId(`${region} guest`);
    await writeCartId(`${region} member`, 'june');
  }
  await switchRegion('US');
  expect([await readCartId(), await readCartId('june')]).toEqual(['US guest', 'US member']);
  expect(await readCartId('theo')).toBeUndefined();
  await switchRegion('JP');
  expect([await readCartId(), await readCartId('june')]).toEqual(['JP guest', 'JP member']);
});

test('the bag of an earlier version is moved to the current region', async () => {
  const storeLegacyBag = (data: object) =>
    multiSet([[AsyncStorageKeys.CartId, JSON.stringify({ expiresAt: '2999-01-01T00:00:00Z', data })]]);
  await storeLegacyBag({ cartId: 'previous' });
  await switchRegion('EU');
  expect([await readCartId(), await readCartId('june')]).toEqual(['previous', undefined]);
  await switchRegion('GB');
  expect(await readCartId()).toBeUndefined();
  expect(await getStorageValue(AsyncStorageKeys.CartId)).toBeUndefined();
  await storeLegacyBag({ cartId: "a member's", customerToken: 'digest' });
  await switchRegion('CA');
  expect([await readCartId(), await readCartId('june')]).toEqual([undefined, "a member's"]);
});
