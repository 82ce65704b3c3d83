import { collections } from '@services/seed/collections';
import { metaobjects } from '@services/seed/metaobjects';
import { pages } from '@services/seed/pages';
import { findCart } from './cart/carts';
import { findOrder } from './customers/orders';
import { findBuyer } from './customers/tokens';
import { cartNode } from './nodes/cart';
import { collectionNode } from './nodes/collection';
import { getAddressNumber, mailingAddressNode, readAddressId } from './nodes/mailingAddress';
import { metaobjectNode } from './nodes/metaobject';
import { orderNode } from './nodes/order';
import { pageNode } from './nodes/page';
import { findVariant, productNode, variantNode } from './nodes/product';
import type { RequestContext } from './scope';
import { findProductByNumber, readId } from './store';

async function findAddress({ session }: RequestContext, id: string): Promise<object | null> {
  const { number, accessToken = '' } = readAddressId(id) ?? {};
  const account = await findBuyer(session, accessToken);
  const address = account?.addresses.find((candidate) => getAddressNumber(candidate) === number);
  return address ? mailingAddressNode(address, accessToken) : null;
}

/** Finds any record of the store by its id. */
export function findNode(scope: RequestContext, id: string): object | null {
  const { store } = scope;
  if (id.startsWith('gid://shopify/MailingAddress/')) return findAddress(scope, id);
  if (id.startsWith('gid://shopify/Order/')) {
    const order = findOrder(store, scope.session, id);
    return order ? orderNode(scope, order) : null;
  }
  if (id.startsWith('gid://shopify/Cart/')) {
    const cart = findCart(scope, id);
    return cart ? cartNode(scope, cart) : null;
  }
  const { type, number = 0 } = readId(store, id) ?? {};
  const convert = <T>(record: T | undefined, toNode: (value: T) => object) =>
    record ? toNode(record) : null;
  switch (type) {
    case 'Product':
      return convert(findProductByNumber(store, number), (product) => productNode(scope, product));
    case 'ProductVariant':
      return convert(findVariant(scope, number), ({ product, variant }) =>
        variantNode(scope, product, variant),
      );
    case 'Collection':
      return convert(
        collections.find((collection) => collection.number === number),
        (collection) => collectionNode(scope, collection),
      );
    case 'Metaobject':
      return convert(metaobjects[number - 1], (metaobject) => metaobjectNode(scope, metaobject));
    case 'Page':
      return convert(
        pages.find((page) => page.number === number),
        (page) => pageNode(scope, page),
      );
    default:
      return null;
  }
}
