import type { OptionSwatch } from '@framework/storefront-api/optionValues';
import type { CurrencyValue } from '@framework/storefront-api/prices';

export type CommerceImage = { uri: string; width?: number; height?: number };

export type CommerceOptionValue = {
  label: string;
  value: string;
  swatch?: OptionSwatch;
  isSelected?: boolean;
};

/** An option goes by its name: "Size" is id and label alike. */
export type CommerceOption = { id: string; label: string; values: CommerceOptionValue[] };

export type CommerceVariant = {
  id: string;
  title: string;
  price?: CurrencyValue;
  originalPrice?: CurrencyValue;
  /** The variant's own picture. */
  images?: CommerceImage[];
  /** What the variant has for each option, by the option's id. */
  optionValues: Record<string, CommerceOptionValue>;
  available: boolean;
};

/** A product as lists show it. */
export type CommerceProduct = {
  id: string;
  title: string;
  slug: string;
  description?: string;
  brand?: { name: string };
  images: CommerceImage[];
  options: CommerceOption[];
  variants?: CommerceVariant[];
  /** In lists only where all variants cost the same. */
  price?: CurrencyValue;
  /** The former price, where it was higher. */
  originalPrice?: CurrencyValue;
  inventory?: { isOrderable: boolean; quantityInStock?: number };
};

/** A product as its own page shows it; the price is its first variant's. */
export type FullCommerceProduct = CommerceProduct & {
  description: string;
  price: CurrencyValue;
  variants: CommerceVariant[];
};
