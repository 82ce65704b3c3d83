import type {
  MutationCartAttributesUpdateArgs, MutationCartBuyerIdentityUpdateArgs, MutationCartCreateArgs, MutationCartDiscountCodesUpdateArgs,
  MutationCartLinesAddArgs, MutationCartLinesRemoveArgs, MutationCartLinesUpdateArgs, MutationCartNoteUpdateArgs,
  QueryRootCollectionArgs, QueryRootCollectionsArgs, QueryRootMetaobjectArgs, QueryRootMetaobjectsArgs, QueryRootPredictiveSearchArgs,
  QueryRootProductArgs, QueryRootProductRecommendationsArgs, QueryRootProductsArgs, QueryRootSearchArgs,
} from '@shopify/hydrogen-react/storefront-api-types';
import { countryData } from '@/core/countries/countryData';
import { supportedEUCountries } from '@/core/countries/supportedEUCountries';
import { supportedInternationalCountries } from '@/core/countries/supportedInternationalCountries';
import type { Product } from '@services/seed/catalogue';
import { collections, findCollection } from '@services/seed/collections';
import { findProduct } from '@services/seed/goods';
import { metaobjects } from '@services/seed/metaobjects';
import { pages } from '@services/seed/pages';
import { currencyOf } from '@services/seed/prices';
import {
  addCartLines, createCart, findCart, removeCartLines, updateCartAttributes, updateCartBuyer, updateCartCodes, updateCartLines, updateCartNote,
} from './carts';
import { paginate } from './connection';
import { filterProducts, listFilters } from './filters';
import { cartNode, cartPayload } from './nodes/cart';
import { customerNode } from './nodes/customer';
import { menuNode } from './nodes/menu';
import { typeNameOf } from './nodes/metaobject';
import { pageNode } from './nodes/page';
import { findVariant, variantNode } from './nodes/product';
import type { Scope } from './scope';
import { searchProducts } from './search';
import { sortProducts } from './sorting';
import { findByNumber, idOf, readId, type Store } from './store';

function findNode(scope: Scope, id: string): object | null {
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
      return one(collections.find((collection) => collection.number === number), nodes.collection);
    case 'Metaobject':
      return one(metaobjects[number - 1], nodes.metaobject);
    case 'Page':
      return one(pages.find((page) => page.number === number), (page) => pageNode(scope, page));
    default:
      return null;
  }
}

function findOwn(store: Store, handle: string): Product | undefined {
  const product = findProduct(handle);
  return product && store.products.has(product) ? product : undefined;
}

const countriesOf = ({ region, country }: Store): readonly string[] => {
  if (region === 'EU') return supportedEUCountries;
  return region === 'US' ? ['US', ...supportedInternationalCountries.filter((code) => code !== 'US')] : [country];
};

const LANGUAGES = [
  { isoCode: 'EN', name: 'English', endonymName: 'English' },
  { isoCode: 'JA', name: 'Japanese', endonymName: '日本語' },
];

function countryNode(store: Store, isoCode: string) {
  const code = currencyOf(isoCode, store.currency);
  const names = new Intl.DisplayNames('en', { type: 'region' });
  return {
    isoCode,
    name: names.of(isoCode) ?? isoCode,
    currency: { isoCode: code, name: new Intl.DisplayNames('en', { type: 'currency' }).of(code) ?? code, symbol: code },
    unitSystem: isoCode === 'US' ? 'IMPERIAL_SYSTEM' : 'METRIC_SYSTEM',
    availableLanguages: LANGUAGES,
    defaultLanguage: LANGUAGES[0],
  };
}

/** The entries of the schema: what a document may ask for, and change. */
export function createRoot(scope: Scope) {
  const { store, nodes } = scope;
  const open = () => [...store.products].filter(({ tags }) => store.kind === 'drawing' || !tags.includes('drawing'));

  const product = ({ id, handle }: Partial<QueryRootProductArgs>) => {
    if (handle) {
      const found = findOwn(store, handle);
      return found ? nodes.product(found) : null;
    }
    return id && readId(store, id)?.type === 'Product' ? findNode(scope, id) : null;
  };
  const collection = ({ id, handle }: Partial<QueryRootCollectionArgs>) => {
    const found = handle ? findCollection(handle) : undefined;
    if (found) return nodes.collection(found);
    return id && readId(store, id)?.type === 'Collection' ? findNode(scope, id) : null;
  };
  const page = ({ id, handle }: { id?: string | null; handle?: string | null }) => {
    const found = pages.find((candidate) => candidate.handle === handle || (id && idOf(store, 'Page', candidate.number) === id));
    return found ? pageNode(scope, found) : null;
  };

  return {
    product,
    productByHandle: product,
    products: ({ query, sortKey, reverse, ...rest }: QueryRootProductsArgs) => {
      const found = query ? searchProducts(scope, open(), query) : open();
      return {
        ...paginate(sortProducts(scope, found, sortKey ?? 'ID', reverse ?? false), ({ handle }) => handle, nodes.product, rest),
        filters: () => listFilters(scope, found, []),
      };
    },
    productRecommendations: ({ productId, productHandle }: QueryRootProductRecommendationsArgs) => {
      const found = productHandle ? findOwn(store, productHandle) : findByNumber(store, readId(store, productId ?? '')?.number ?? 0);
      if (!found) return null;
      return open().filter((other) => other.shape === found.shape && other.style !== found.style).slice(0, 10).map(nodes.product);
    },
    collection,
    collectionByHandle: collection,
    collections: (rest: QueryRootCollectionsArgs) =>
      paginate(collections.filter(({ products }) => products.length), ({ handle }) => handle, nodes.collection, rest),
    search: ({ query, productFilters, reverse, sortKey, ...rest }: QueryRootSearchArgs) => {
      const found = searchProducts(scope, open(), query);
      const kept = filterProducts(scope, found, productFilters ?? []);
      const sorted = sortProducts(scope, kept, sortKey === 'PRICE' ? 'PRICE' : 'RELEVANCE', reverse ?? false);
      return {
        ...paginate(sorted, ({ handle }) => handle, nodes.product, rest),
        totalCount: kept.length,
        productFilters: () => listFilters(scope, found, productFilters ?? []),
      };
    },
    predictiveSearch: ({ query, limit }: QueryRootPredictiveSearchArgs) => ({
      products: searchProducts(scope, open(), query).slice(0, limit ?? 10).map(nodes.product),
      collections: collections.filter(({ title }) => title[0].toLowerCase().includes(query.toLowerCase())).slice(0, limit ?? 10).map(nodes.collection),
      articles: [],
      pages: [],
      queries: [],
    }),
    menu: ({ handle }: { handle: string }) => menuNode(scope, handle),
    page,
    pageByHandle: page,
    metaobject: ({ id, handle }: QueryRootMetaobjectArgs) => {
      if (id) return findNode(scope, id);
      const found = metaobjects.find((metaobject) => metaobject.handle === handle?.handle && typeNameOf(metaobject) === handle.type);
      return found ? nodes.metaobject(found) : null;
    },
    metaobjects: ({ type, reverse, ...rest }: QueryRootMetaobjectsArgs) => {
      const found = metaobjects.filter((metaobject) => typeNameOf(metaobject) === type);
      return paginate(reverse ? found.toReversed() : found, (metaobject) => `${metaobject.type}/${metaobject.handle}`, nodes.metaobject, rest);
    },
    node: ({ id }: { id: string }) => findNode(scope, id),
    nodes: ({ ids }: { ids: readonly string[] }) => ids.map((id) => findNode(scope, id)),
    customer: async ({ customerAccessToken }: { customerAccessToken: string }) => {
      const found = await scope.findCustomer(customerAccessToken);
      return found ? customerNode(scope, found) : null;
    },
    localization: () => ({
      availableCountries: countriesOf(store).filter((code) => countryData.has(code)).map((code) => countryNode(store, code)),
      availableLanguages: LANGUAGES,
      country: countryNode(store, scope.country),
      language: LANGUAGES[scope.language === 'ja' ? 1 : 0],
    }),
    shop: () => ({
      __typename: 'Shop',
      id: idOf(store, 'Shop', 1),
      name: store.kind === 'shop' ? 'Corla' : 'Corla Drawings',
      description: null,
      moneyFormat: '{{amount}}',
      primaryDomain: { host: new URL(scope.address).host, sslEnabled: false, url: scope.address },
      shipsToCountries: countriesOf(store),
      metafield: null,
      metafields: ({ identifiers }: { identifiers: readonly unknown[] }) => identifiers.map(() => null),
      paymentSettings: paymentSettings(store, scope.address),
    }),
    paymentSettings: () => paymentSettings(store, scope.address),
    publicApiVersions: [{ handle: '2026-04', displayName: '2026-04', supported: true }],

    cart: ({ id }: { id: string }) => {
      const found = findCart(scope, id);
      return found ? cartNode(scope, found) : null;
    },
    cartCreate: async ({ input }: MutationCartCreateArgs) => cartPayload(scope, await createCart(scope, input ?? {})),
    cartLinesAdd: async ({ cartId, lines }: MutationCartLinesAddArgs) => cartPayload(scope, await addCartLines(scope, cartId, lines)),
    cartLinesUpdate: async ({ cartId, lines }: MutationCartLinesUpdateArgs) => cartPayload(scope, await updateCartLines(scope, cartId, lines)),
    cartLinesRemove: async ({ cartId, lineIds }: MutationCartLinesRemoveArgs) => cartPayload(scope, await removeCartLines(scope, cartId, lineIds)),
    cartBuyerIdentityUpdate: async ({ cartId, buyerIdentity }: MutationCartBuyerIdentityUpdateArgs) =>
      cartPayload(scope, await updateCartBuyer(scope, cartId, buyerIdentity)),
    cartDiscountCodesUpdate: async ({ cartId, discountCodes }: MutationCartDiscountCodesUpdateArgs) =>
      cartPayload(scope, await updateCartCodes(scope, cartId, discountCodes ?? [])),
    cartNoteUpdate: async ({ cartId, note }: MutationCartNoteUpdateArgs) => cartPayload(scope, await updateCartNote(scope, cartId, note)),
    cartAttributesUpdate: async ({ cartId, attributes }: MutationCartAttributesUpdateArgs) =>
      cartPayload(scope, await updateCartAttributes(scope, cartId, attributes)),
  };
}

const paymentSettings = ({ country, currency }: Store, address: string) => ({
  acceptedCardBrands: ['VISA', 'MASTERCARD', 'AMERICAN_EXPRESS'],
  cardVaultUrl: `${address}/sessions`,
  countryCode: country,
  currencyCode: currency,
  enabledPresentmentCurrencies: [currency],
  shopifyPaymentsAccountId: null,
  supportedDigitalWallets: [],
});
