import type { SelectedRefinements, SortOption } from '@framework/shop-records/CommerceProductIndex';
import { createContext, type RefObject } from 'react';
import type { CollectionRecord } from '@/commerce/collections/CollectionRecord';
import type { ListHandle } from '@/components/ui/RecyclingList';
import type { FetchNextPage } from '@/navigation/page/ShowMore';
import type { CorlaProductIndex } from '@/records/shop/CorlaProductIndex';

/** The data and actions of a product list, for a collection or a search. */
export type PIPData = {
  /** The first page's record with the products of all loaded pages. */
  productIndex?: CorlaProductIndex;
  /** Changes with the sort order and filters. The list then starts at the first product again. */
  productIndexKey: string;
  productIndexIsLoading: boolean;
  /** The products failed to load. This doesn't mean that the list is empty. */
  productIndexHasFailed: boolean;
  productIndexHasNextPage: boolean;
  productIndexIsFetchingNextPage: boolean;
  productIndexFetchNextPage: FetchNextPage;
  productIndexRefetch: () => Promise<unknown>;
  productIndexSubcollections?: readonly CollectionRecord[];
  /** The applied filters. */
  refinements: SelectedRefinements;
  sortOption?: SortOption;
  updateRefinements: (refinements: SelectedRefinements) => void;
  updateSortBy: (sortBy: string | undefined) => void;
  pipFlatListRef?: RefObject<ListHandle | null>;
};

const noop = async () => {};

export const PIPDataContext = createContext<PIPData>({
  productIndexKey: '',
  productIndexIsLoading: false,
  productIndexHasFailed: false,
  productIndexHasNextPage: false,
  productIndexIsFetchingNextPage: false,
  productIndexFetchNextPage: noop,
  productIndexRefetch: noop,
  refinements: {},
  updateRefinements: noop,
  updateSortBy: noop,
});
