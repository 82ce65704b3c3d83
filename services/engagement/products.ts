import { getTitle } from '@services/seed/descriptions';
import { getImage } from '@services/seed/images';
import type { Language } from '@services/seed/localizedText';
import { convertPrice, getCurrency } from '@services/seed/prices';
import { findProduct as findSeedProduct } from '@services/seed/products';

/** Stands for the product service's URL in posts. The real one depends on the shopper's country and language. */
export const PRODUCT_SERVICE = 'https://products.corla.test';

/** Returns a product's record for posts: its name, its price in the country's currency, and its images. */
export function findProduct(country: string, language: Language, handle: string) {
  const product = findSeedProduct(handle);
  if (!product) return undefined;
  const currency = getCurrency(country, 'USD');
  const price = new Intl.NumberFormat(language, { style: 'currency', currency });
  // Posts show products in portrait frames.
  const url = getImage(product)?.replace('.jpg', '-75x100.jpg');
  return {
    name: getTitle(product, language).split(' - ')[0],
    price: { formattedValue: price.format(convertPrice(currency, product.price) / 100) },
    galleryImageList: { galleryImage: url && [{ format: 'Regular_Mobile', url }] },
  };
}
