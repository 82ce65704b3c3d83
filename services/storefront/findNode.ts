import { collections } from '@services/seed/collections';
import { localize } from '@services/seed/localizedText';
import { metaobjects } from '@services/seed/metaobjects';
import { pages } from '@services/seed/pages';
import { findCart } from './cart/carts';
import type { RequestContext } from './context';
import { findCustomerRecord } from './customers/root';
import { cartNode } from './nodes/cart';
import { collectionNode } from './nodes/collection';
import { noMetafields } from './nodes/metafield';
import { metaobjectNode } from './nodes/metaobject';
import { findVariant, productNode, variantNode } from './nodes/product';
import { findProductByNumber, readId } from './store';

/** Finds any record of the store by its id. */
export function findNode(context: RequestContext, id: string): object | null {
  const { store } = context;
  if (/^gid:\/\/shopify\/(MailingAddress|Order)\//.test(id)) return findCustomerRecord(context, id);
  if (id.startsWith('gid://shopify/Cart/')) {
    const cart = findCart(context, id);
    return cart ? cartNode(context, cart) : null;
  }
  const { type, number = 0 } = readId(store, id) ?? {};
  const convert = <T>(record: T | undefined, toNode: (value: T) => object) =>
    record ? toNode(record) : null;
  switch (type) {
    case 'Product':
      return convert(findProductByNumber(store, number), (product) => productNode(context, product));
    case 'ProductVariant':
      return convert(findVariant(context, number), ({ product, variant }) =>
        variantNode(context, product, variant),
      );
    case 'Collection':
      return convert(
        collections.find((collection) => collection.number === number),
        (collection) => collectionNode(context, collection),
      );
    case 'Metaobject':
      return convert(metaobjects[number - 1], (metaobject) => metaobjectNode(context, metaobject));
    case 'Page':
      return convert(
        pages.find((page) => page.number === number),
        ({ handle, title }) => ({
          __typename: 'Page',
          id,
          handle,
          title: localize(context, title),
          onlineStoreUrl: `${context.websiteUrl}/pages/${handle}`,
          metafields: noMetafields,
        }),
      );
    default:
      return null;
  }
}
