import type {
  RefinementValue as CommerceRefinementValue,
  PageData,
  SortOption,
} from '@framework/shop-records/CommerceProductIndex';
import type { MetafieldFragment } from '@framework/storefront-api/fragments.generated';
import type { ListProduct, MetafieldValues } from './CorlaProduct';

export type RefinementValue = Omit<CommerceRefinementValue, 'refinementGroupId' | 'count'> & {
  count?: number;
  refinementGroupId?: string;
};

/** A group of filters, with the selected ones marked. */
export type Refinement = { id: string; label: string; values?: RefinementValue[] };

/** The id of the collections' filter by stock. */
export const AVAILABILITY_FILTER = 'filter.v.availability';

/** One page of a collection or of a keyword search. */
export type CorlaProductIndex = {
  id: string;
  /** The collection's global id. */
  fullCategoryId?: string;
  title?: string;
  /** The collection's handle, or the keyword. */
  handle?: string;
  description?: string;
  products: ListProduct[];
  /** Whether all products on the page are hidden because the member has no access, or not yet. */
  lacksAccess?: boolean;
  /** Whether all products on the page are hidden because the member has used their access for a purchase. */
  hasUsedAccess?: boolean;
  /** Whether all products on the page are hidden because the shopper is not signed in. */
  requiresLogin?: boolean;
  refinements?: Refinement[];
  sortingOptions?: SortOption[];
  /** `page` is the number of the page, which only keyword searches have. */
  pageData?: PageData & { page?: number };
  total?: number;
  metafields?: MetafieldValues;
  /** The handle of the menu with related collections. */
  relatedCollectionsData?: MetafieldFragment;
};
