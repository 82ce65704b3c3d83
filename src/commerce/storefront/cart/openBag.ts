import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import { cartApi } from '@framework/commerce-datasource/records/cartApi';
import type { AttributeInput, CartLineUpdateInput } from '@framework/storefront-api/schema.generated';
import { corlaCartLegacyToCorlaCart } from '@/commerce/products/legacy/carts';
import { tell } from '@/commerce/products/queries/newestFacts';
import { askShop } from '@/commerce/products/queries/productNews';
import { shouldShowProduct } from '@/commerce/products/visibility';
import { commerceDataSourcePromise } from '@/commerce/storefront/dataSources';
import { during, SessionOver } from '@/core/session/session';
import type { CorlaCart } from '@/records/shop/CorlaCart';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { setQuantity, updateLines } from './changeBag';
import { addToBag } from './fillBag';
import { getBagId, setBagId } from './ownBag';
import { catchUp, readBag, readBagToPay } from './readBag';
import { refillBag } from './refillBag';
import { addNotices, readFormerBag, takeNotices } from './rememberedBag';

/** Makes a buyer's data non-enumerable: code can still read it by name, but logs and reports leave it out. */
function hide<T extends object>(record: T, member: keyof T): void {
  if (member in record) Object.defineProperty(record, member, { enumerable: false });
}

/** Gives the app's own record of the bag, with the notices that have collected until then. */
async function toBag(pending: Promise<CartApiObjectFragment | undefined>): Promise<CorlaCart> {
  const question = askShop();
  const data = await during(pending);
  const notices = takeNotices();
  const bag: CorlaCart = {
    ...(data ? corlaCartLegacyToCorlaCart({ ...cartApi(data), data }) : { items: [] }),
    ...(notices.length && { notices }),
  };
  tell(
    bag.items.flatMap(({ product }) => product ?? []),
    question,
  );
  hide(bag, 'customer');
  if (data) hide(data, 'buyerIdentity');
  return bag;
}

/** The functions that read and change the shopper's bag at the current region's shop. */
export async function openBag() {
  const shop = await commerceDataSourcePromise;

  /** Removes lines one after another. After a failure, the later ones stay. */
  async function removeLines(ids: readonly string[]): Promise<CartApiObjectFragment | undefined> {
    let cart: CartApiObjectFragment | undefined;
    for (const id of ids) cart = await setQuantity(shop, id, 0);
    return cart ?? readBag(shop);
  }

  /** Refills another bag. After a failure, a notice leads back to the expired one, and so to what is still in there. */
  async function refill(expired: CorlaCart): Promise<CartApiObjectFragment | undefined> {
    try {
      await refillBag(shop, readFormerBag(expired));
    } catch (error) {
      if (error instanceof SessionOver) throw error;
      // The shopper's own bag is found to be gone when it is read.
      const isOther = expired.id !== (await getBagId());
      if (expired.id && isOther) addNotices({ reason: 'gone', lineId: expired.id, bag: expired });
      throw error;
    }
    return readBag(shop);
  }

  return {
    fetch: () => toBag(readBag(shop)),
    fetchToPay: () => toBag(readBagToPay(shop)),
    /** After a change that the bag on show knows nothing of. */
    catchUp: () => toBag(catchUp(shop)),
    /** Products that are hidden from guests need proof that the real app buys them. */
    add(variantId: string, quantity?: number, product?: CorlaProduct, attributes?: AttributeInput[]) {
      const needsProof = product !== undefined && !shouldShowProduct(product, []);
      return toBag(addToBag(shop, variantId, quantity, needsProof, attributes));
    },
    remove: (lineIds: readonly string[]) => toBag(removeLines(lineIds)),
    changeQuantity: (lineId: string, quantity: number, pressedAt?: number) =>
      toBag(setQuantity(shop, lineId, quantity, pressedAt)),
    /** Changes several lines in one request. */
    updateLines: (lines: CartLineUpdateInput[]) =>
      toBag(updateLines(shop, lines).then((cart) => cart ?? readBag(shop))),
    refill: (expired: CorlaCart) => toBag(refill(expired)),
    getId: getBagId,
    forget: () => setBagId(),
  };
}
