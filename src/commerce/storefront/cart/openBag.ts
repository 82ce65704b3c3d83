import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import { cartApi } from '@framework/commerce-datasource/records/cartApi';
import type { CartLineUpdateInput } from '@framework/storefront-api/schema.generated';
import { corlaCartLegacyToCorlaCart } from '@/commerce/products/legacy/carts';
import { updateProductCache } from '@/commerce/products/queries/updateProductCache';
import { shouldShowProduct } from '@/commerce/products/visibility';
import { commerceDataSourcePromise } from '@/commerce/storefront/dataSources';
import { duringSession, SessionOver } from '@/core/session/session';
import type { CorlaCart } from '@/records/shop/CorlaCart';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { takeRequestStamp } from './bagCache';
import { addNotice, takeNotices } from './bagNotices';
import { addToBag, repairBag, setQuantity, updateLines, type WantedProduct } from './changeBag';
import { getBagId, setBagId } from './ownBag';
import { fetchBag, getCurrentBag } from './readBag';
import { readBagToPay } from './readBagToPay';
import { refillBag } from './refillBag';
import { noteCheckoutBag } from './trackedLines';

/** Makes a buyer's data non-enumerable: code can still read it by name, but logs and reports leave it out. */
function hide<T extends object>(record: T, member: keyof T): void {
  if (member in record) Object.defineProperty(record, member, { enumerable: false });
}

/** Gives the app's own record of the bag, with the notices that have collected until then. */
async function toCorlaCart(pending: Promise<CartApiObjectFragment | undefined>): Promise<CorlaCart> {
  const data = await duringSession(pending);
  const notices = takeNotices();
  const bag: CorlaCart = {
    ...(data ? corlaCartLegacyToCorlaCart({ ...cartApi(data), data }) : { items: [] }),
    ...(notices.length && { notices }),
  };
  const products = bag.items.flatMap(({ product }) => product ?? []);
  const stamp = data && takeRequestStamp(data);
  if (stamp) updateProductCache(products, stamp);
  hide(bag, 'customer');
  if (data) hide(data, 'buyerIdentity');
  return bag;
}

/** The functions that read and change the shopper's bag at the current region's shop. */
export async function openBag() {
  const shop = await commerceDataSourcePromise;
  /** Only a reading waits until late changes are repaired: a press has no time for other lines. */
  const read = (reading: Promise<CartApiObjectFragment | undefined>) =>
    toCorlaCart(reading.then((cart) => cart && repairBag(shop, cart)));

  /** Refills another bag. After a failure, a notice leads back to the expired one, and so to what is still in there. */
  async function refill(expired: CorlaCart): Promise<CartApiObjectFragment | undefined> {
    try {
      await refillBag(shop, expired);
    } catch (error) {
      if (error instanceof SessionOver) throw error;
      // The shopper's own bag is found to be gone when it is read.
      const isOther = expired.id !== (await getBagId());
      if (expired.id && isOther) addNotice({ reason: 'gone', lineId: expired.id, bag: expired });
      throw error;
    }
    return getCurrentBag(shop);
  }

  return {
    fetch: () => read(fetchBag(shop)),
    async fetchToPay() {
      const bag = await read(readBagToPay(shop));
      if (bag.data) noteCheckoutBag(bag.data);
      return bag;
    },
    catchUp: () => read(getCurrentBag(shop)),
    /** Products that are hidden from guests need proof that the real app buys them. */
    add({ product, ...wanted }: WantedProduct & { product?: CorlaProduct }) {
      const needsProof = product !== undefined && !shouldShowProduct(product, []);
      return toCorlaCart(addToBag(shop, { ...wanted, needsProof }));
    },
    setQuantity: (lineIds: readonly string[], quantity: number, pressedAt?: number) =>
      toCorlaCart(setQuantity(shop, lineIds, quantity, pressedAt)),
    updateLines: (lines: CartLineUpdateInput[]) => toCorlaCart(updateLines(shop, lines)),
    refill: (expired: CorlaCart) => toCorlaCart(refill(expired)),
    getId: getBagId,
    forget: () => setBagId(),
  };
}
