import type { MetafieldFragment } from '@framework/storefront-api/fragments.generated';
import type { CurrencyValue } from '@framework/storefront-api/prices';
import type { CommerceImage, OptionSwatch } from './CommerceProduct';

/* The shop's records for the first version of published pages, whose expressions name these fields. */

type LegacyOptionValue = {
  name: string;
  value: string;
  /** Missing if no variant has this value. */
  available?: boolean;
  images?: CommerceImage[];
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
  images?: CommerceImage[];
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
  /** Listed products have no description, and only one image. */
  description?: string;
  images: CommerceImage[];
  price?: CurrencyValue;
  /** The price before a reduction. Missing if the product is not reduced. */
  originalPrice?: CurrencyValue;
  options?: LegacyOption[];
  variants?: LegacyVariant[];
  available?: boolean;
  inventory?: LegacyInventory;
  tags?: string[];
};

export type LegacyCategory = {
  id: string;
  title: string;
  handle: string;
  pageTitle: string;
  pageDescription: string;
  image?: { uri: string; alt?: string };
};

/** The root category, which contains all categories of a store. */
export type AllCategories = Pick<LegacyCategory, 'id' | 'title' | 'handle'> & {
  categories: LegacyCategory[];
};

export type SortingOption = { id: string; title: string };

/** A group of values that filter a product list, each with its number of products. */
export type FilterItem = {
  id: string;
  title: string;
  values?: { count?: number; title: string; value: string }[];
};

/** A page of a collection or of search results. */
export type LegacyProductIndex = {
  products: LegacyProduct[];
  /** Missing for search results. */
  title?: string;
  handle?: string;
  page?: number;
  limit?: number;
  selectedSortingOption?: string;
  sortingOptions: SortingOption[];
  hasPrevPage: boolean;
  hasNextPage: boolean;
  prevCursor?: string;
  nextCursor?: string;
  /** Set only by data sources with their own search service. */
  keyword?: string;
  total?: number;
  refinements?: FilterItem[];
  selectedRefinements?: Record<string, string[]>;
};

/** The arguments for a page of a product list. */
export type ProductQuery = {
  /** The collection's id. `handle` identifies a collection as well. */
  categoryId?: string;
  handle?: string;
  keyword?: string;
  limit?: number;
  page?: number;
  /** Cursors from an earlier response. */
  nextCursor?: string;
  prevCursor?: string;
  /** The selected values by refinement id. */
  refinements?: Record<string, string[]>;
  /** A sort key, with or without a direction: "PRICE DESC". */
  sortBy?: string;
};
