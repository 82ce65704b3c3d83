import type { LegacyImage } from '@framework/commerce-datasource/records/LegacyProduct';
import type { CurrencyValue } from '@framework/storefront-api/prices';

export type RecommendedProduct = {
  id: string;
  available: boolean;
  title: string;
  handle: string;
  images: LegacyImage[];
  /** The lowest price of its variants, and the highest where that is another. */
  price?: CurrencyValue;
  originalPrice?: CurrencyValue;
  tags?: string[];
};
