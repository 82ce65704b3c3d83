import { clearAllStoredBags, readStoredBag, writeStoredBag } from './storedBags';

test('a bag does not come back after a sign-out, even if the device refuses to delete it', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  await writeStoredBag('guest', { cartId: 'bag' });
  expect(await readStoredBag('guest')).toMatchObject({ cartId: 'bag' });
  const refuse = () => {
    throw new Error('Store full');
  };
  const fullStorage = {
    ...localStorage,
    getItem: localStorage.getItem,
    removeItem: refuse,
    setItem: refuse,
  };
  const replacement = jest.replaceProperty(globalThis, 'localStorage', fullStorage);
  await clearAllStoredBags();
  expect(await readStoredBag('guest')).toBeUndefined();
  replacement.restore();
  expect(await readStoredBag('guest')).toBeUndefined();
});
