import type { OptionSwatch } from '@framework/storefront-api/optionValues';
import type { CurrencyValue } from '@framework/storefront-api/prices';

export type CommerceImage = { uri: string; width?: number; height?: number };

export type CommerceOptionValue = {
  label: string;
  value: string;
  swatch?: OptionSwatch;
  isSelected?: boolean;
};

/** An option of a product, such as size. The label is also the id. */
export type CommerceOption = { id: string; label: string; values: CommerceOptionValue[] };

export type CommerceVariant = {
  id: string;
  title: string;
  price?: CurrencyValue;
  originalPrice?: CurrencyValue;
  /** The variant's own image. */
  images?: CommerceImage[];
  /** The variant's value for each option, by option id. */
  optionValues: Record<string, CommerceOptionValue>;
  available: boolean;
};

/** A product in a list. */
export type CommerceProduct = {
  id: string;
  title: string;
  slug: string;
  description?: string;
  brand?: { name: string };
  images: CommerceImage[];
  options: CommerceOption[];
  variants?: CommerceVariant[];
  /** Missing in lists if the variants differ in price. */
  price?: CurrencyValue;
  /** The price before a reduction. Missing if the product is not reduced. */
  originalPrice?: CurrencyValue;
  inventory?: { isOrderable: boolean; quantityInStock?: number };
};

/** A product with all its details. Its price is that of the first variant. */
export type FullCommerceProduct = CommerceProduct & {
  description: string;
  price: CurrencyValue;
  variants: CommerceVariant[];
};
