import { runExclusive } from '@framework/storage/runExclusive';
import { REGION } from '@/core/enums/regions';
import { type Guarded, g } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';
import { getLocale } from '@/core/locale/getLocale';
import { perSession } from '@/core/session/session';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { deleteStorageValue, getStorageValue, setStorageValue } from '@/core/storage/storage';
import { isAuthenticatedSelector } from '@/state/selectors/auth';
import { store } from '@/state/store';

/*
 * Stores the ids and contents of the shopper's bags on the device: one for a guest and one for a member in each region.
 * This file is small, so that the first screen can use it without loading the rest of the shop. Reads and writes are
 * queued.
 */

const buyers = ['guest', 'member'] as const;
export type BuyerType = (typeof buyers)[number];

export const isSignedIn = (): boolean => isAuthenticatedSelector(store.getState());

export const getBuyerType = (): BuyerType => (isSignedIn() ? 'member' : 'guest');

/** The data for a bag that the shop no longer has: its checkout's URL, and the lines and codes to move to a new bag. */
const isContent = g.object({
  checkoutUrl: g.string(),
  codes: g.array(g.string()),
  lines: g.array(
    g.object({
      attributes: g.array(g.object({ key: g.string(), value: g.string().nullable() })),
      id: g.string(),
      merchandiseId: g.string(),
      quantity: g.number(),
      title: g.string(),
    }),
  ),
});
export type BagContent = Guarded<typeof isContent>;

/** `customer` is a hash. It is missing for a guest. */
const isStoredCart = g.object({
  cartId: g.string(),
  content: isContent.optional(),
  customer: g.string().optional(),
});
type StoredCart = Guarded<typeof isStoredCart>;

/** Matches a member's bag in the format of earlier versions. */
const hasToken = g.object({ customerToken: g.string() });

const toKey = (region: REGION, buyer: BuyerType) => `${AsyncStorageKeys.CartId}-${region}-${buyer}`;
const getKey = async (buyer: BuyerType) => toKey((await getLocale()).region, buyer);

/** Earlier versions also stored an expiry date, which is ignored. */
const isEntry = g.object({ data: isStoredCart });

const readStored = async (key: string) =>
  parseJSON(await getStorageValue(key), isEntry, { ignoreError: true })?.data;

/** Moves the bag of earlier versions, which had one for all regions, to the current region. */
async function movePreviousBag(): Promise<void> {
  const cart = await readStored(AsyncStorageKeys.CartId);
  if (!cart) return;
  await write(await getKey(hasToken(cart) ? 'member' : 'guest'), cart);
  await deleteStorageValue(AsyncStorageKeys.CartId);
}

/** Reads from the device each time, since another browser tab may have stored a bag. */
async function read(buyer: BuyerType): Promise<StoredCart | undefined> {
  await movePreviousBag();
  return readStored(await getKey(buyer));
}

async function write(key: string, cart?: StoredCart): Promise<void> {
  if (cart) await setStorageValue(key, { data: cart });
  // A bag that can't be deleted, for example after a sign-out, must not come back.
  else if (!(await deleteStorageValue(key))) await setStorageValue(key, '');
}

const runInOrder = <T>(access: () => Promise<T>) => runExclusive('cartSlots', access);

/**
 * Bags that the shop no longer has. They stay on the device until the shopper has a new bag or dismisses the notice,
 * since the next start shows it again.
 */
const getMissingBagIds = perSession(() => new Set<string>());
export const markBagMissing = (cartId: string): unknown => getMissingBagIds().add(cartId);

export async function clearMissingBags(): Promise<void> {
  for (const cartId of getMissingBagIds()) await clearStoredBag(cartId);
}

export const readStoredBag = (buyer: BuyerType) =>
  runInOrder(async () => {
    const cart = await read(buyer);
    return cart && getMissingBagIds().has(cart.cartId) ? undefined : cart;
  });
export const writeStoredBag = (buyer: BuyerType, cart?: StoredCart) =>
  runInOrder(async () => write(await getKey(buyer), cart));

/** Stores the contents of a bag, in case a later start finds that the shop no longer has it. */
export const storeContent = (cartId: string, content: BagContent): Promise<void> =>
  runInOrder(async () => {
    for (const buyer of buyers) {
      const cart = await read(buyer);
      const hasChanged = JSON.stringify(cart?.content) !== JSON.stringify(content);
      if (hasChanged && cart?.cartId === cartId) await write(await getKey(buyer), { ...cart, content });
    }
  });

/** Removes one of the region's stored bags. */
export const clearStoredBag = (cartId: string): Promise<void> =>
  runInOrder(async () => {
    for (const buyer of buyers) {
      if ((await read(buyer))?.cartId === cartId) await write(await getKey(buyer));
    }
  });

/** Removes the stored bags of all regions. */
export const clearAllStoredBags = (): Promise<void> =>
  runInOrder(async () => {
    for (const region of Object.values(REGION)) {
      for (const buyer of buyers) await write(toKey(region, buyer));
    }
  });

/** Returns whether a bag of the current shopper is stored on the device. */
export const hasStoredCart = async (): Promise<boolean> => Boolean(await readStoredBag(getBuyerType()));
