import type { Product } from '@services/seed/catalog';
import { type Collection, collections, getAge } from '@services/seed/collections';
import { describeInHtml, describeProduct, getTitle } from '@services/seed/descriptions';
import { getVideo, productImages } from '@services/seed/images';
import { localize } from '@services/seed/localizedText';
import { convertPrice } from '@services/seed/prices';
import { getType } from '@services/seed/products';
import { getVariants, isForSale, isPreOrder, sizingTag, type Variant } from '@services/seed/variants';
import { GraphQLError } from 'graphql';
import { emptyConnection, type PageArguments, paginate } from '../connection';
import { daysAgo, money, price, type RequestContext } from '../context';
import { findProductByNumber, getId, type Store } from '../store';
import { imageNode, mediaImageNode, videoNode } from './image';
import { createMetafieldsField } from './metafield';
import { productMetafields } from './productMetafields';

const SIZES_PER_PRODUCT = 500;

export const variantNumber = (product: Product, variant: Variant) =>
  product.number * SIZES_PER_PRODUCT + variant.number;

/** Returns a variant with its current price and stock in a store. */
function withCurrentPriceAndStock({ changes }: Store, { handle }: Product, variant: Variant): Variant {
  const findValue = (table: Store['changes']['stock']) =>
    table?.[`${handle}/${variant.size}`] ?? table?.[handle];
  const price = findValue(changes.prices);
  return {
    ...variant,
    ...(price !== undefined && { price, wasPrice: price < variant.price ? variant.price : undefined }),
    stock: Math.min(variant.stock, findValue(changes.stock) ?? variant.stock),
  };
}

export const variantsIn = (store: Store, product: Product): Variant[] =>
  getVariants(product, store.region, store.changes.lengths?.[product.handle])
    .filter(({ size }) => !store.changes.deletedSizes?.includes(`${product.handle}/${size}`))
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

export function variantNode(context: RequestContext, product: Product, variant: Variant) {
  const [image] = productImages(product);
  const unit = price(context, variant.price);
  return {
    __typename: 'ProductVariant',
    id: getId(context.store, 'ProductVariant', variantNumber(product, variant)),
    title: variant.size,
    sku: variant.sku,
    availableForSale: isForSale(product, variant),
    currentlyNotInStock: variant.stock === 0 && isPreOrder(product),
    quantityAvailable: variant.stock,
    requiresShipping: true,
    weight: 0.6,
    weightUnit: 'KILOGRAMS',
    price: unit,
    priceV2: unit,
    compareAtPriceV2: variant.wasPrice ? price(context, variant.wasPrice) : null,
    unitPrice: null,
    unitPriceMeasurement: null,
    selectedOptions: variant.options.map(({ name, value }) => ({ name: localize(context, name), value })),
    image: image ? imageNode(context, image) : null,
    product: () => {
      if (context.store.changes.hasInternalErrors)
        throw new GraphQLError('Internal error. Looks like something went wrong.');
      // The product may have been withdrawn while it was in a cart. The schema requires one, so reading it fails.
      return context.store.products.has(product) ? productNode(context, product) : null;
    },
    storeAvailability: emptyConnection,
    metafields: createMetafieldsField(context, variant.sku, () => ({
      'corla_trelm.product_variant_loyalty_point': { type: 'number_integer', value: String(variant.price) },
    })),
  };
}

/** The fields of a collection that are read with a product. `collectionNode`, which needs this file, adds the others. */
export const collectionSummary = (context: RequestContext, { handle, number, title }: Collection) => ({
  __typename: 'Collection',
  id: getId(context.store, 'Collection', number),
  handle: context.store.changes.renamed?.[handle] ?? handle,
  title: localize(context, title),
});

export function productNode(context: RequestContext, product: Product) {
  const { store, language, currency } = context;
  const variants = variantsIn(store, product);
  const images = productImages(product);
  const video = getVideo(product);
  const title = getTitle(product, language);
  const range = (prices: readonly number[]) => {
    const amounts = prices.map((dollars) => convertPrice(currency, dollars));
    return {
      minVariantPrice: money(context, Math.min(...amounts)),
      maxVariantPrice: money(context, Math.max(...amounts)),
    };
  };
  const compareAtPrices = variants.flatMap(({ wasPrice }) => wasPrice ?? []);
  const zero = money(context, 0);
  const description = () => {
    const { text, details } = describeProduct(product, language);
    return [text, ...details].join(' ');
  };
  const toVariant = (variant: Variant) => variantNode(context, product, variant);
  return {
    __typename: 'Product',
    id: getId(store, 'Product', product.number),
    handle: store.changes.renamed?.[product.handle] ?? product.handle,
    title,
    vendor: product.brand.name,
    productType: getType(product),
    tags: [
      ...(store.changes.tags?.[product.handle] ?? product.tags),
      ...sizingTag(product, store.region),
    ].toSorted(),
    availableForSale: variants.some((variant) => isForSale(product, variant)),
    totalInventory: variants.reduce((sum, { stock }) => sum + stock, 0),
    createdAt: daysAgo(getAge(product) + 9),
    publishedAt: daysAgo(getAge(product)),
    updatedAt: daysAgo(1),
    onlineStoreUrl: store.kind === 'shop' ? `${context.websiteUrl}/products/${product.handle}` : null,
    seo: { title, description },
    description: ({ truncateAt }: { truncateAt?: number | null }) =>
      description().slice(0, truncateAt ?? undefined),
    descriptionHtml: () => describeInHtml(product, language),
    options: variants[0]?.options.map(({ name }, index) => ({
      id: getId(store, 'ProductOption', product.number * 10 + index),
      name: localize(context, name),
      values: [...new Set(variants.map(({ options }) => options[index]?.value))],
    })),
    priceRange: range(variants.map((variant) => variant.price)),
    compareAtPriceRange: compareAtPrices.length
      ? range(compareAtPrices)
      : { minVariantPrice: zero, maxVariantPrice: zero },
    images: (page: PageArguments) => paginate(images, (image) => imageNode(context, image), page),
    media: (page: PageArguments) =>
      paginate(
        video ? [...images, video] : images,
        (item) =>
          item === video ? videoNode(context, video, images[0] ?? video) : mediaImageNode(context, item),
        page,
      ),
    variants: (page: PageArguments) => paginate(variants, toVariant, page),
    collections: (page: PageArguments) =>
      paginate(
        collections.filter(({ products }) => products.includes(product)),
        (collection) => collectionSummary(context, collection),
        page,
      ),
    metafields: createMetafieldsField(context, product.handle, () => productMetafields(context, product)),
  };
}
