import type { Product } from '@services/seed/catalog';
import { type Collection, collections, findCollection } from '@services/seed/collections';
import { metaobjects } from '@services/seed/metaobjects';
import { pages } from '@services/seed/pages';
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
import { createCustomerMutations } from './customers/customerMutations';
import { findBuyer } from './customers/tokens';
import { listFilters } from './filters';
import { findNode } from './findNode';
import { localizationNode } from './localization';
import { cartNode } from './nodes/cart';
import { collectionNode } from './nodes/collection';
import { customerNode } from './nodes/customer';
import { menuNode } from './nodes/menu';
import { getTypeName, metaobjectNode } from './nodes/metaobject';
import { pageNode } from './nodes/page';
import { productNode } from './nodes/product';
import { shopNode } from './nodes/shop';
import type { RequestContext } from './scope';
import { sortProducts } from './sorting';
import { getId, getListedProducts, readId, type Store } from './store';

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
export function createRoot(scope: RequestContext) {
  const { store } = scope;
  const toProduct = (product: Product) => productNode(scope, product);
  const toCollection = (collection: Collection) => collectionNode(scope, collection);
  const getProducts = () => getListedProducts(store);

  const product = ({ id, handle }: Partial<QueryRootProductArgs>) => {
    if (handle) {
      const match = findStoreProduct(store, handle);
      return match ? toProduct(match) : null;
    }
    return id && readId(store, id)?.type === 'Product' ? findNode(scope, id) : null;
  };
  const collection = ({ id, handle }: Partial<QueryRootCollectionArgs>) => {
    const match = findCollection((handle && findSeedHandle(store, handle)) || '');
    if (match) return toCollection(match);
    return id && readId(store, id)?.type === 'Collection' ? findNode(scope, id) : null;
  };
  const page = ({ id, handle }: { id?: string | null; handle?: string | null }) => {
    const match = pages.find(
      (candidate) => candidate.handle === handle || (id && getId(store, 'Page', candidate.number) === id),
    );
    return match ? pageNode(scope, match) : null;
  };

  return {
    product,
    productByHandle: product,
    products: ({ query, sortKey, reverse, ...args }: QueryRootProductsArgs) => {
      const matches = query ? searchByText(getProducts(), query) : getProducts();
      return {
        ...paginate(sortProducts(scope, matches, sortKey ?? 'ID', reverse ?? false), toProduct, args),
        filters: () => listFilters(scope, matches, []),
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
    menu: ({ handle }: { handle: string }) => menuNode(scope, handle),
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
    page,
    metaobject: ({ id, handle }: QueryRootMetaobjectArgs) => {
      if (id) return findNode(scope, id);
      const match = metaobjects.find(
        (metaobject) => metaobject.handle === handle?.handle && getTypeName(metaobject) === handle.type,
      );
      return match ? metaobjectNode(scope, match) : null;
    },
    metaobjects: ({ type, reverse, ...args }: QueryRootMetaobjectsArgs) => {
      const matches = metaobjects.filter((metaobject) => getTypeName(metaobject) === type);
      return paginate(
        reverse ? matches.toReversed() : matches,
        (metaobject) => metaobjectNode(scope, metaobject),
        args,
      );
    },
    node: ({ id }: { id: string }) => findNode(scope, id),
    nodes({ ids }: { ids: readonly string[] }) {
      if (ids.length > MAX_PAGE_SIZE) {
        throw new GraphQLError(
          `The input array size of ${ids.length} is greater than the maximum allowed of ${MAX_PAGE_SIZE}.`,
        );
      }
      return ids.map((id) => findNode(scope, id));
    },
    customer: async ({ customerAccessToken }: { customerAccessToken: string }) => {
      const match = await findBuyer(scope.session, customerAccessToken);
      return match ? customerNode(scope, match, customerAccessToken) : null;
    },
    localization: () => localizationNode(scope),
    shop: () => shopNode(scope),

    cart: async ({ id }: { id: string }) => {
      await clearExpiredBuyerIdentity(scope, id);
      const match = findCart(scope, id);
      return match ? cartNode(scope, match) : null;
    },
    ...createCartMutations(scope),
    ...createCustomerMutations(scope),
  };
}
