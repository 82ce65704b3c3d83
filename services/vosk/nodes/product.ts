import type { Product } from '@services/seed/catalog';
import { describeProduct, getTitle } from '@services/seed/descriptions';
import { getUrl, productImages } from '@services/seed/images';
import { convertPrice, formatAmount } from '@services/seed/prices';
import { getVariants, type Variant } from '@services/seed/variants';
import { variantNumber } from '@services/storefront/nodes/product';
import { findProductByNumber, getId, readId, type Store } from '@services/storefront/store';
import type { RequestContext } from '../context';

export const encode = (id: string) => Buffer.from(id).toString('base64');

export const findProductById = (store: Store, id: string): Product | undefined => {
  const productId = readId(store, Buffer.from(id, 'base64').toString());
  return productId?.type === 'Product' ? findProductByNumber(store, productId.number) : undefined;
};

export const variantNode = (store: Store, product: Product, variant: Variant) => ({
  id: getId(store, 'ProductVariant', variantNumber(product, variant)),
  option1: variant.size,
  price: { amount: formatAmount(convertPrice(store.currency, variant.price)), currencyCode: store.currency },
  sku: variant.sku,
  title: variant.size,
});

/** A product in the back-end's schema, with the id that it has in the region's shop or drawings store. */
export function productNode({ language }: Pick<RequestContext, 'language'>, store: Store, product: Product) {
  const images = productImages(product).map((image) => ({ src: getUrl(image) }));
  return {
    id: encode(getId(store, 'Product', product.number)),
    bodyHtml: `<p>${describeProduct(product, language).text}</p>`,
    handle: product.handle,
    image: images[0],
    images,
    title: getTitle(product, language),
    variants: ({ first }: { first?: number | null }) => ({
      nodes: getVariants(product, store.region)
        .slice(0, first ?? undefined)
        .map((variant) => variantNode(store, product, variant)),
    }),
  };
}
