import { encodeId } from '@framework/storefront-api/ids';
import { fetchAndSyncLocale } from '@/core/locale/getLocale';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { getStorageValue, setStorageValue } from '@/core/storage/storage';
import { guestWishlistStorage } from './guestWishlistStorage';

const getId = (number: number) => `gid://shopify/Product/${number}`;

test.each([
  ['CA', 'CA_WISHLIST_ITEMS'],
  ['EU', 'EU_WISHLIST_ITEMS'],
  ['GB', 'UK_WISHLIST_ITEMS'],
  ['JP', 'WISHLIST_ITEMS'],
  ['US', 'WISHLIST_ITEMS'],
])('the list of a guest in %s is stored as %s', async (region, key) => {
  await setStorageValue(AsyncStorageKeys.Region, region);
  expect(await guestWishlistStorage.addProduct(getId(1))).toBe(true);
  expect(await getStorageValue(key)).toBe(JSON.stringify([encodeId(getId(1))]));
});

test('a product is listed once, whether its id is encoded or not', async () => {
  await guestWishlistStorage.change(() => [getId(1), encodeId(getId(2)), encodeId(getId(1))]);
  expect(await guestWishlistStorage.addProduct(encodeId(getId(1)))).toBe(false);
  expect(await guestWishlistStorage.addProduct(getId(2))).toBe(false);
  expect(await guestWishlistStorage.removeProduct(getId(3))).toBe(false);
  expect(await guestWishlistStorage.removeProduct(getId(1))).toBe(true);
  expect(await guestWishlistStorage.getProducts()).toEqual([encodeId(getId(2))]);
});

test('rejects if the device has no space for a product', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const store = jest.replaceProperty(globalThis, 'localStorage', {
    ...localStorage,
    getItem: () => null,
    setItem() {
      throw new Error('Store full');
    },
  });
  await expect(guestWishlistStorage.addProduct(getId(1))).rejects.toThrow('Store full');
  store.restore();
});

test.each([
  ['of records', JSON.stringify([{ id: 'a', title: 'A' }, { id: 'b' }]), ['a', 'b']],
  ['of malformed records', '[{"title":"A"}]', []],
])('a stored list %s is rewritten as ids', async (_name, text, ids) => {
  await setStorageValue(AsyncStorageKeys.Wishlist, text);
  expect(await guestWishlistStorage.getProducts()).toEqual(ids);
  expect(await getStorageValue(AsyncStorageKeys.Wishlist)).toBe(JSON.stringify(ids));
});

test("two regions that share a list do not remove each other's favorites", async () => {
  await guestWishlistStorage.change(() => [getId(1), getId(2)]);
  await guestWishlistStorage.removeMissing([getId(1), getId(2)], [getId(2)]);
  expect(await guestWishlistStorage.getProducts()).toEqual([getId(1), getId(2)]);
});

test('products that are added at the same time are all stored', async () => {
  await setStorageValue(AsyncStorageKeys.Region, 'CA');
  await fetchAndSyncLocale();
  await guestWishlistStorage.change(() => [getId(1), getId(2)]);
  const loadedIds = await guestWishlistStorage.getProducts();
  await Promise.all([
    guestWishlistStorage.addProduct(getId(3)),
    guestWishlistStorage.addProduct(getId(4)),
    // The shop found only the second of the loaded products.
    guestWishlistStorage.removeMissing(loadedIds, [getId(2)]),
    guestWishlistStorage.addProduct(getId(5)),
  ]);
  expect((await guestWishlistStorage.getProducts()).map((id) => encodeId(id))).toEqual(
    [2, 3, 4, 5].map((number) => encodeId(getId(number))),
  );
});
