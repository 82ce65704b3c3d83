import type { SelectedRefinements } from '@framework/commerce-integration';
import type { SortOption } from '@framework/commerce-integration/search/CommerceProductIndex';
import { createContext, type RefObject } from 'react';
import type { CollectionRecord } from '@/commerce/collections/CollectionRecord';
import type { ListHandle } from '@/components/ui/RecyclingList/RecyclingList';
import type { ReadMore } from '@/navigation/page/ShowMore';
import type { CorlaProductIndex } from '@/records/shop/CorlaProductIndex';

/** The data and the actions of a page of products, for a collection or a search. */
export type PIPData = {
  /** The first page's record with the products of every page that was read. */
  productIndex?: CorlaProductIndex;
  /** Changes with sort order and filters: the list then begins again with its first product. */
  productIndexKey: string;
  productIndexIsLoading: boolean;
  /** The products could not be read, which does not mean that there are none. */
  productIndexHasFailed: boolean;
  productIndexHasNextPage: boolean;
  productIndexIsFetchingNextPage: boolean;
  productIndexFetchNextPage: ReadMore;
  productIndexRefetch: () => Promise<unknown>;
  productIndexSubcollections?: readonly CollectionRecord[];
  productIndexSubcollectionsIsLoading: boolean;
  /** The filters in force. */
  refinements: SelectedRefinements;
  sortOption?: SortOption;
  updateRefinements: (refinements: SelectedRefinements) => void;
  updateSortBy: (sortBy: string | undefined) => void;
  /** Whether every product is a whole outfit. */
  isLookPIP?: boolean;
  pipFlatListRef?: RefObject<ListHandle | null>;
  pipSectionListRef?: RefObject<ListHandle | null>;
};

const doNothing = async () => {};

/** The data of a page that has not been read. Pages begin with it and add their own. */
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
