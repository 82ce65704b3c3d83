import type { Product } from '@services/seed/catalog';
import { collections, getAge } from '@services/seed/collections';
import { describeProduct, getTitle } from '@services/seed/descriptions';
import { getVideo, productImages } from '@services/seed/images';
import { localize } from '@services/seed/localizedText';
import { convertPrice } from '@services/seed/prices';
import { getType } from '@services/seed/products';
import { getVariants, isForSale, isPreOrder, sizingTag, type Variant } from '@services/seed/variants';
import { GraphQLError } from 'graphql';
import { createConnection, emptyConnection, type PageArguments, paginate } from '../connection';
import { daysAgo, money, price, type RequestContext } from '../scope';
import { findProductByNumber, getId, type Store } from '../store';
import { describeInHtml } from './descriptionHtml';
import { imageNode, mediaImageNode, videoNode } from './image';
import { createMetafieldResolvers } from './metafield';
import { productMetafields } from './productMetafields';
import { sellingPlanGroup } from './sellingPlan';

const SIZES_PER_PRODUCT = 500;
const VALUES_PER_OPTION = 100;

export const variantNumber = (product: Product, variant: Variant) =>
  product.number * SIZES_PER_PRODUCT + variant.number;

/** Returns a variant with its current price and stock in a store. */
function withCurrentPriceAndStock({ prices, stock }: Store, { handle }: Product, variant: Variant): Variant {
  const findValue = (table: Store['stock']) => table?.[`${handle}/${variant.size}`] ?? table?.[handle];
  const price = findValue(prices);
  return {
    ...variant,
    ...(price !== undefined && { price, wasPrice: price < variant.price ? variant.price : undefined }),
    stock: Math.min(variant.stock, findValue(stock) ?? variant.stock),
  };
}

export const variantsIn = (store: Store, product: Product): Variant[] =>
  getVariants(product, store.region, store.lengths?.[product.handle])
    .filter(({ size }) => !store.deletedSizes?.includes(`${product.handle}/${size}`))
    .map((variant) => withCurrentPriceAndStock(store, product, variant));

/** Finds the product and the size of a variant by its number. */
export function findVariant(
  { store }: Pick<RequestContext, 'store'>,
  number: number,
): { product: Product; variant: Variant } | undefined {
  const product = findProductByNumber(store, Math.floor(number / SIZES_PER_PRODUCT));
  const variant =
    product &&
    variantsIn(store, product).find((candidate) => candidate.number === number % SIZES_PER_PRODUCT);
  return variant && { product, variant };
}

export function variantNode(scope: RequestContext, product: Product, variant: Variant) {
  const [image] = productImages(product);
  const unit = price(scope, variant.price);
  const compareAtPrice = variant.wasPrice ? price(scope, variant.wasPrice) : null;
  return {
    __typename: 'ProductVariant',
    id: getId(scope.store, 'ProductVariant', variantNumber(product, variant)),
    title: variant.size,
    sku: variant.sku,
    barcode: null,
    availableForSale: isForSale(product, variant),
    currentlyNotInStock: variant.stock === 0 && isPreOrder(product),
    quantityAvailable: variant.stock,
    quantityRule: { minimum: 1, maximum: null, increment: 1 },
    requiresShipping: true,
    requiresComponents: false,
    taxable: true,
    weight: 0.6,
    weightUnit: 'KILOGRAMS',
    price: unit,
    priceV2: unit,
    compareAtPrice,
    compareAtPriceV2: compareAtPrice,
    unitPrice: null,
    unitPriceMeasurement: null,
    selectedOptions: variant.options.map(({ name, value }) => ({ name: localize(scope, name), value })),
    image: image ? imageNode(scope, image) : null,
    product: () => {
      if (scope.store.hasInternalErrors)
        throw new GraphQLError('Internal error. Looks like something went wrong.');
      // The product may have been withdrawn while it was in a cart. The schema requires one, so reading it fails.
      return scope.store.products.has(product) ? productNode(scope, product) : null;
    },
    sellingPlanAllocations: emptyConnection,
    storeAvailability: emptyConnection,
    ...createMetafieldResolvers(scope, variant.sku, () => ({
      'corla_trelm.product_variant_loyalty_point': { type: 'number_integer', value: String(variant.price) },
    })),
  };
}

export function productNode(scope: RequestContext, product: Product) {
  const { store, language, currency } = scope;
  const variants = variantsIn(store, product);
  const images = productImages(product);
  const video = getVideo(product);
  const title = getTitle(product, language);
  const range = (prices: readonly number[]) => {
    const amounts = prices.map((dollars) => convertPrice(currency, dollars));
    return {
      minVariantPrice: money(scope, Math.min(...amounts)),
      maxVariantPrice: money(scope, Math.max(...amounts)),
    };
  };
  const compareAtPrices = variants.flatMap(({ wasPrice }) => wasPrice ?? []);
  const zero = money(scope, 0);
  const description = () => {
    const { text, details } = describeProduct(product, language);
    return [text, ...details].join(' ');
  };
  const toVariant = (variant: Variant) => variantNode(scope, product, variant);
  return {
    __typename: 'Product',
    id: getId(store, 'Product', product.number),
    handle: store.renamed?.[product.handle] ?? product.handle,
    title,
    vendor: product.brand.name,
    productType: getType(product),
    tags: [...(store.tags?.[product.handle] ?? product.tags), ...sizingTag(product, store.region)].toSorted(),
    isGiftCard: false,
    requiresSellingPlan: false,
    availableForSale: variants.some((variant) => isForSale(product, variant)),
    totalInventory: variants.reduce((sum, { stock }) => sum + stock, 0),
    createdAt: daysAgo(getAge(product) + 9),
    publishedAt: daysAgo(getAge(product)),
    updatedAt: daysAgo(1),
    onlineStoreUrl: store.kind === 'shop' ? `${scope.websiteUrl}/products/${product.handle}` : null,
    trackingParameters: null,
    seo: { title, description },
    description: ({ truncateAt }: { truncateAt?: number | null }) =>
      description().slice(0, truncateAt ?? undefined),
    descriptionHtml: () => describeInHtml(scope, product),
    options: variants[0]?.options.map(({ name }, optionIndex) => {
      const number = product.number * 10 + optionIndex;
      const values = [...new Set(variants.map(({ options }) => options[optionIndex]?.value))];
      return {
        __typename: 'ProductOption',
        id: getId(store, 'ProductOption', number),
        name: localize(scope, name),
        values,
        optionValues: values.map((value, index) => {
          const first = variants.find(({ options }) => options[optionIndex]?.value === value);
          return {
            __typename: 'ProductOptionValue',
            id: getId(store, 'ProductOptionValue', number * VALUES_PER_OPTION + index),
            name: value,
            swatch: null,
            firstSelectableVariant: () => first && toVariant(first),
          };
        }),
      };
    }),
    priceRange: range(variants.map((variant) => variant.price)),
    compareAtPriceRange: compareAtPrices.length
      ? range(compareAtPrices)
      : { minVariantPrice: zero, maxVariantPrice: zero },
    featuredImage: images[0] ? imageNode(scope, images[0]) : null,
    images: (page: PageArguments) =>
      paginate(
        images,
        ({ path }) => path,
        (image) => imageNode(scope, image),
        page,
      ),
    media: (page: PageArguments) =>
      paginate(
        video ? [...images, video] : images,
        ({ path }) => path,
        (item) =>
          item === video ? videoNode(scope, video, images[0] ?? video) : mediaImageNode(scope, item),
        page,
      ),
    variants: (page: PageArguments) => paginate(variants, ({ sku }) => sku, toVariant, page),
    variantsCount: { count: variants.length, precision: 'EXACT' },
    selectedOrFirstAvailableVariant: () => {
      const selected = variants.find((variant) => isForSale(product, variant)) ?? variants[0];
      return selected ? toVariant(selected) : null;
    },
    collections: (page: PageArguments) =>
      paginate(
        collections.filter(({ products }) => products.includes(product)),
        ({ handle }) => handle,
        scope.nodes.collection,
        page,
      ),
    sellingPlanGroups: createConnection(() => (store.kind === 'drawing' ? [sellingPlanGroup(scope)] : [])),
    ...createMetafieldResolvers(scope, product.handle, () => productMetafields(scope, product)),
  };
}
