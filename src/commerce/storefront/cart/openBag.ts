import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import { cartApi } from '@framework/commerce-datasource/records/cartApi';
import type { AttributeInput, CartLineUpdateInput } from '@framework/storefront-api/schema.generated';
import { corlaCartLegacyToCorlaCart } from '@/commerce/products/legacy/carts';
import { tell } from '@/commerce/products/queries/newestFacts';
import { shouldShowProduct } from '@/commerce/products/visibility';
import { commerceDataSourcePromise } from '@/commerce/storefront/dataSources';
import { during, SessionOver } from '@/core/session/session';
import type { CorlaCart } from '@/records/shop/CorlaCart';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { addToBag, setQuantity, updateLines } from './changeBag';
import { getBagId, setBagId } from './ownBag';
import { catchUp, readBag, type Shop } from './readBag';
import { readBagToPay } from './readBagToPay';
import { refillBag } from './refillBag';
import { addNotices, readFormerBag, takeNotices, takeQuestion } from './rememberedBag';
import { confirmBag, mendBag } from './wishes';

/** Makes a buyer's data non-enumerable: code can still read it by name, but logs and reports leave it out. */
function hide<T extends object>(record: T, member: keyof T): void {
  if (member in record) Object.defineProperty(record, member, { enumerable: false });
}

/** Gives the app's own record of the bag, with the notices that have collected until then. */
async function toBag(shop: Shop, pending: Promise<CartApiObjectFragment | undefined>): Promise<CorlaCart> {
  const given = await during(pending);
  const data = given && (await mendBag(shop, given));
  const notices = takeNotices();
  const bag: CorlaCart = {
    ...(data ? corlaCartLegacyToCorlaCart({ ...cartApi(data), data }) : { items: [] }),
    ...(notices.length && { notices }),
  };
  const products = bag.items.flatMap(({ product }) => product ?? []);
  // A bag that is only shown again has no news.
  const question = takeQuestion();
  if (question) tell(products, question);
  hide(bag, 'customer');
  if (data) hide(data, 'buyerIdentity');
  return bag;
}

/** The functions that read and change the shopper's bag at the current region's shop. */
export async function openBag() {
  const shop = await commerceDataSourcePromise;
  const give = (pending: Promise<CartApiObjectFragment | undefined>) => toBag(shop, pending);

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
    return catchUp(shop);
  }

  return {
    fetch: () => give(readBag(shop)),
    async fetchToPay() {
      const bag = await give(readBagToPay(shop));
      if (bag.data) confirmBag(bag.data);
      return bag;
    },
    /** After a change that the bag on show knows nothing of. */
    catchUp: () => give(catchUp(shop)),
    /** Products that are hidden from guests need proof that the real app buys them. */
    add(
      variantId: string,
      quantity?: number,
      product?: CorlaProduct,
      attributes?: AttributeInput[],
      pressedAt?: number,
    ) {
      const needsProof = product !== undefined && !shouldShowProduct(product, []);
      return give(addToBag(shop, variantId, quantity, needsProof, attributes, pressedAt));
    },
    remove: (lineIds: readonly string[]) => give(removeLines(lineIds)),
    changeQuantity: (lineId: string, quantity: number, pressedAt?: number) =>
      give(setQuantity(shop, lineId, quantity, pressedAt)),
    /** Changes several lines in one request. */
    updateLines: (lines: CartLineUpdateInput[]) =>
      give(updateLines(shop, lines).then((cart) => cart ?? readBag(shop))),
    refill: (expired: CorlaCart) => give(refill(expired)),
    getId: getBagId,
    forget: () => setBagId(),
  };
}
