import type { MetafieldFragment } from '@framework/storefront-api/fragments.generated';
import type { OptionSwatch } from '@framework/storefront-api/optionValues';
import type { CurrencyValue } from '@framework/storefront-api/prices';

export type LegacyImage = { uri: string; width?: number; height?: number };

export type LegacyOptionValue = {
  name: string;
  value: string;
  /** Missing where no variant has the value. */
  available?: boolean;
  images?: LegacyImage[];
  swatch?: OptionSwatch;
};

/** An option goes by its name: "Size" is id and name alike. */
export type LegacyOption = { id: string; name: string; values: LegacyOptionValue[] };

export type LegacyVariant = {
  id: string;
  title: string;
  price?: CurrencyValue;
  originalPrice?: CurrencyValue;
  available?: boolean;
  /** The variant's own picture. */
  images?: LegacyImage[];
  metafields?: (MetafieldFragment | null)[];
  /** What the variant has for each option: the option's name, and the value. */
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
  /** Lists have no description, no variants and one image. */
  description?: string;
  images: LegacyImage[];
  price?: CurrencyValue;
  /** The former price, where it was higher. */
  originalPrice?: CurrencyValue;
  options?: LegacyOption[];
  variants?: LegacyVariant[];
  available?: boolean;
  inventory?: LegacyInventory;
  /** Only where the storefront was asked for them. */
  tags?: string[];
};
