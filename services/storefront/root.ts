import type { Product } from '@services/seed/catalog';
import { type Collection, collections, findCollection } from '@services/seed/collections';
import { metaobjects } from '@services/seed/metaobjects';
import { findProduct } from '@services/seed/products';
import { searchByText } from '@services/seed/textSearch';
import type {
  QueryRootCollectionArgs,
  QueryRootCollectionsArgs,
  QueryRootMetaobjectArgs,
  QueryRootMetaobjectsArgs,
  QueryRootProductArgs,
  QueryRootProductsArgs,
  QueryRootUrlRedirectsArgs,
} from '@shopify/hydrogen-react/storefront-api-types';
import { GraphQLError } from 'graphql';
import { createCartMutations } from './cart/cartMutations';
import { clearExpiredBuyerIdentity, findCart } from './cart/carts';
import { MAX_PAGE_SIZE, paginate } from './connection';
import type { RequestContext } from './context';
import { createCustomerRoot } from './customers/root';
import { listFilters } from './filters';
import { findNode } from './findNode';
import { localizationNode } from './localization';
import { cartNode } from './nodes/cart';
import { collectionNode } from './nodes/collection';
import { menuNode } from './nodes/menu';
import { getTypeName, metaobjectNode } from './nodes/metaobject';
import { productNode } from './nodes/product';
import { shopNode } from './nodes/shop';
import { sortProducts } from './sorting';
import { getListedProducts, readId, type Store } from './store';

/** Returns the handle of a product or a collection in the seed, or undefined if that now has another handle. */
function findSeedHandle({ changes: { renamed = {} } }: Store, handle: string): string | undefined {
  if (renamed[handle]) return undefined;
  return Object.keys(renamed).find((previous) => renamed[previous] === handle) ?? handle;
}

function findStoreProduct(store: Store, handle: string): Product | undefined {
  const product = findProduct(findSeedHandle(store, handle) ?? '');
  return product && store.products.has(product) ? product : undefined;
}

/** The queries and mutations of the storefront's schema. */
export function createRoot(context: RequestContext) {
  const { store } = context;
  const toProduct = (product: Product) => productNode(context, product);
  const toCollection = (collection: Collection) => collectionNode(context, collection);
  const getProducts = () => getListedProducts(store);

  const product = ({ id, handle }: Partial<QueryRootProductArgs>) => {
    if (handle) {
      const match = findStoreProduct(store, handle);
      return match ? toProduct(match) : null;
    }
    return id && readId(store, id)?.type === 'Product' ? findNode(context, id) : null;
  };
  const collection = ({ id, handle }: Partial<QueryRootCollectionArgs>) => {
    const match = findCollection((handle && findSeedHandle(store, handle)) || '');
    if (match) return toCollection(match);
    return id && readId(store, id)?.type === 'Collection' ? findNode(context, id) : null;
  };

  return {
    product,
    productByHandle: product,
    products: ({ query, sortKey, reverse, ...args }: QueryRootProductsArgs) => {
      const matches = query ? searchByText(getProducts(), query) : getProducts();
      return {
        ...paginate(sortProducts(context, matches, sortKey ?? 'ID', reverse ?? false), toProduct, args),
        filters: () => listFilters(context, matches, []),
      };
    },
    collection,
    collectionByHandle: collection,
    collections: (args: QueryRootCollectionsArgs) =>
      paginate(
        collections.filter(({ products }) => products.length),
        toCollection,
        args,
      ),
    menu: ({ handle }: { handle: string }) => menuNode(context, handle),
    urlRedirects: ({ query, ...args }: QueryRootUrlRedirectsArgs) => {
      const redirects = Object.entries(store.changes.renamed ?? {}).map(([handle, newHandle]) => {
        const folder = findCollection(handle) ? '/collections' : '/products';
        const path = `${folder}/${handle}`;
        return { id: `gid://shopify/UrlRedirect/${path}`, path, target: `${folder}/${newHandle}` };
      });
      return paginate(
        redirects.filter(({ path }) => query === `path:${path}`),
        (redirect) => redirect,
        args,
      );
    },
    metaobject: ({ id, handle }: QueryRootMetaobjectArgs) => {
      if (id) return findNode(context, id);
      const match = metaobjects.find(
        (metaobject) => metaobject.handle === handle?.handle && getTypeName(metaobject) === handle.type,
      );
      return match ? metaobjectNode(context, match) : null;
    },
    metaobjects: ({ type, reverse, ...args }: QueryRootMetaobjectsArgs) => {
      const matches = metaobjects.filter((metaobject) => getTypeName(metaobject) === type);
      return paginate(
        reverse ? matches.toReversed() : matches,
        (metaobject) => metaobjectNode(context, metaobject),
        args,
      );
    },
    node: ({ id }: { id: string }) => findNode(context, id),
    nodes({ ids }: { ids: readonly string[] }) {
      if (ids.length > MAX_PAGE_SIZE) {
        throw new GraphQLError(
          `The input array size of ${ids.length} is greater than the maximum allowed of ${MAX_PAGE_SIZE}.`,
        );
      }
      return ids.map((id) => findNode(context, id));
    },
    localization: () => localizationNode(context),
    shop: () => shopNode(context),

    cart: async ({ id }: { id: string }) => {
      await clearExpiredBuyerIdentity(context, id);
      const match = findCart(context, id);
      return match ? cartNode(context, match) : null;
    },
    ...createCartMutations(context),
    ...createCustomerRoot(context),
  };
}
