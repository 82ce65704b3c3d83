import { runExclusive } from '@framework/storage/runExclusive';
import { type Guarded, g } from '@/core/guards/g';
import { validate } from '@/core/guards/validate';
import { getLocale } from '@/core/locale/access';
import { getExpirationStorageValue, setExpirationStorageValue } from '@/core/storage/expiration';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { deleteStorageValue, getStorageValue, setStorageValue } from '@/core/storage/storage';

/**
 * Which bags the device keeps: in each region one for a guest and one for a member. Costs next to nothing, unlike the
 * rest of the commerce layer. Reads and writes wait for those before them.
 */

const buyers = ['guest', 'member'] as const;
export type Buyer = (typeof buyers)[number];

/** The customer is a digest; a guest's bag has none. */
const isStoredCart = g.object({ cartId: g.string(), customer: g.string().optional() });
type StoredCart = Guarded<typeof isStoredCart>;

/** What tells a member's bag among those that were kept in one place. */
const hasToken = g.object({ customerToken: g.string() });

/** Where the one bag of all regions was kept once. */
const FORMER_KEY = AsyncStorageKeys.CartId;

const getKey = async (buyer: Buyer) => `${FORMER_KEY}-${(await getLocale()).region}-${buyer}`;

/** What each slot holds: a device that can't write keeps its bag for as long as the app runs. */
const known = new Map<string, StoredCart | undefined>();

/** The region in force at the first look is the one that the bag was made in. */
async function moveFormerBag(): Promise<void> {
  const text = await getStorageValue(FORMER_KEY);
  if (!text) return;
  const cart = validate(await getExpirationStorageValue(FORMER_KEY), isStoredCart);
  if (cart) await setStorageValue(await getKey(hasToken(cart) ? 'member' : 'guest'), text);
  await deleteStorageValue(FORMER_KEY);
}

async function read(buyer: Buyer): Promise<StoredCart | undefined> {
  const key = await getKey(buyer);
  if (!known.has(key)) {
    await moveFormerBag();
    known.set(key, validate(await getExpirationStorageValue(key), isStoredCart));
  }
  return known.get(key);
}

async function write(buyer: Buyer, cart?: StoredCart): Promise<void> {
  const key = await getKey(buyer);
  known.set(key, cart);
  if (cart) await setExpirationStorageValue(key, cart, [1, 'month']);
  else await deleteStorageValue(key);
}

const inOrder = <T>(access: () => Promise<T>) => runExclusive('cartSlots', access);

export const readSlot = (buyer: Buyer) => inOrder(() => read(buyer));
export const writeSlot = (buyer: Buyer, cart: StoredCart) => inOrder(() => write(buyer, cart));

/** Forgets the bags of the region; with an id, only that one. */
export const clearSlots = (cartId?: string, of: readonly Buyer[] = buyers): Promise<void> =>
  inOrder(async () => {
    for (const buyer of of) {
      if (!cartId || (await read(buyer))?.cartId === cartId) await write(buyer);
    }
  });
