import { collections } from '@services/seed/collections';
import { metaobjects } from '@services/seed/metaobjects';
import { pages } from '@services/seed/pages';
import { findCart } from './cart/carts';
import { cartNode } from './nodes/cart';
import { pageNode } from './nodes/page';
import { findVariant, variantNode } from './nodes/product';
import type { Scope } from './scope';
import { findByNumber, readId } from './store';

/** Whatever an id of the store names. */
export function findNode(scope: Scope, id: string): object | null {
  const { store, nodes } = scope;
  if (id.startsWith('gid://shopify/Cart/')) {
    const cart = findCart(scope, id);
    return cart ? cartNode(scope, cart) : null;
  }
  const { type, number = 0 } = readId(store, id) ?? {};
  const one = <T>(found: T | undefined, toNode: (value: T) => object) => (found ? toNode(found) : null);
  switch (type) {
    case 'Product':
      return one(findByNumber(store, number), nodes.product);
    case 'ProductVariant':
      return one(findVariant(scope, number), ({ product, variant }) => variantNode(scope, product, variant));
    case 'Collection':
      return one(
        collections.find((collection) => collection.number === number),
        nodes.collection,
      );
    case 'Metaobject':
      return one(metaobjects[number - 1], nodes.metaobject);
    case 'Page':
      return one(
        pages.find((page) => page.number === number),
        (page) => pageNode(scope, page),
      );
    default:
      return null;
  }
}
