import type { SelectedRefinements } from '@framework/commerce-integration';
import type { SortOption } from '@framework/commerce-integration/search/CommerceProductIndex';
import { createContext, type RefObject } from 'react';
import type { CollectionRecord } from '@/commerce/collections/CollectionRecord';
import type { ListHandle } from '@/components/ui/RecyclingList/RecyclingList';
import type { CorlaProductIndex } from '@/records/shop/CorlaProductIndex';
import type { ReadMore } from '@/screens/product/ShowMore/ShowMore';

/** What a page of products, be it a collection's or a search's, shows and does. */
export type PIPData = {
  /** The first page's record with the products of every page that was read. */
  productIndex?: CorlaProductIndex;
  /** Another order, or other filters, have another: the list then begins with its first product. */
  productIndexKey: string;
  productIndexIsLoading: boolean;
  /** The shop could not be asked; it may well have products. */
  productIndexHasFailed: boolean;
  productIndexHasNextPage: boolean;
  productIndexIsFetchingNextPage: boolean;
  productIndexFetchNextPage: ReadMore;
  productIndexRefetch: () => Promise<unknown>;
  productIndexSubcollections?: readonly CollectionRecord[];
  productIndexSubcollectionsIsLoading: boolean;
  /** Those that the list is narrowed by. */
  refinements: SelectedRefinements;
  sortOption?: SortOption;
  updateRefinements: (refinements: SelectedRefinements) => void;
  updateSortBy: (sortBy: string | undefined) => void;
  /** Every product is a whole outfit. */
  isLookPIP?: boolean;
  pipFlatListRef?: RefObject<ListHandle | null>;
  pipSectionListRef?: RefObject<ListHandle | null>;
};

const doNothing = async () => {};

/** A page of which nothing is known yet; others begin with it and put in what they have. */
export const emptyPIPData: PIPData = {
  productIndexKey: '',
  productIndexIsLoading: false,
  productIndexHasFailed: false,
  productIndexHasNextPage: false,
  productIndexIsFetchingNextPage: false,
  productIndexFetchNextPage: doNothing,
  productIndexRefetch: doNothing,
  productIndexSubcollectionsIsLoading: false,
  refinements: {},
  updateRefinements: doNothing,
  updateSortBy: doNothing,
};

export const PIPDataContext = createContext(emptyPIPData);
