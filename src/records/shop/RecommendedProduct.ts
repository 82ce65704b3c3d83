import type { LegacyImage } from '@framework/commerce-datasource/records/LegacyProduct';
import type { CurrencyValue } from '@framework/storefront-api/prices';

export type RecommendedProduct = {
  id: string;
  available: boolean;
  title: string;
  handle: string;
  images: LegacyImage[];
  /** The lowest price of the product's variants; `originalPrice` is the highest, if that differs. */
  price?: CurrencyValue;
  originalPrice?: CurrencyValue;
  tags?: string[];
};
