import type { MetafieldFragment } from '@framework/storefront-api/fragments.generated';
import type { OptionSwatch } from '@framework/storefront-api/optionValues';
import type { CurrencyValue } from '@framework/storefront-api/prices';

export type LegacyImage = { uri: string; width?: number; height?: number };

export type LegacyOptionValue = {
  name: string;
  value: string;
  /** Missing if no variant has this value. */
  available?: boolean;
  images?: LegacyImage[];
  swatch?: OptionSwatch;
};

/** An option of a product, such as size. The name is also the id. */
export type LegacyOption = { id: string; name: string; values: LegacyOptionValue[] };

export type LegacyVariant = {
  id: string;
  title: string;
  price?: CurrencyValue;
  originalPrice?: CurrencyValue;
  available?: boolean;
  /** The variant's own image. */
  images?: LegacyImage[];
  metafields?: (MetafieldFragment | null)[];
  /** The variant's value for each option, with the option's name. */
  optionValues: LegacyOptionValue[];
};

export type LegacyInventory = {
  orderable: boolean;
  stock?: number;
  backorderable?: boolean;
  preorderable?: boolean;
};

export type LegacyProduct = {
  id: string;
  title: string;
  handle: string;
  brand?: string;
  /** Listed products have one image, no description, and variants only on request. */
  description?: string;
  images: LegacyImage[];
  price?: CurrencyValue;
  /** The price before a reduction. Missing if the product is not reduced. */
  originalPrice?: CurrencyValue;
  options?: LegacyOption[];
  variants?: LegacyVariant[];
  available?: boolean;
  inventory?: LegacyInventory;
  /** Missing unless tags were requested. */
  tags?: string[];
};
