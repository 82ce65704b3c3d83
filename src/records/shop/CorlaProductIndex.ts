import type {
  RefinementValue as CommerceRefinementValue,
  PageData,
  SortOption,
} from '@framework/commerce-integration/search/CommerceProductIndex';
import type { ListProduct, SearchProduct } from './CorlaProduct';
import type { MetafieldFragment, MetafieldNode } from './Metafield';

export type RefinementValue = Omit<CommerceRefinementValue, 'refinementGroupId' | 'count'> & {
  count?: number;
  refinementGroupId?: string;
};

/** A group of filters, with the ones in force marked. */
export type Refinement = { id: string; label: string; values?: RefinementValue[] };

/** One page of a collection or of a keyword search. */
export type CorlaProductIndex = {
  id: string;
  /** The collection's global id. */
  fullCategoryId?: string;
  title?: string;
  handle?: string;
  slug?: string;
  description?: string;
  products: (ListProduct | SearchProduct)[];
  /** Everything on the page is kept for members, and this one is not let in, or not yet. */
  awaitsAccess?: boolean;
  refinements?: Refinement[];
  sortingOptions?: SortOption[];
  /** Only a keyword search counts its pages. */
  pageData?: PageData & { page?: number };
  total?: number;
  metafields?: MetafieldNode;
  /** Its value names the menu of related collections. */
  relatedCollectionsData?: MetafieldFragment;
  loyaltyCollection?: unknown;
};
