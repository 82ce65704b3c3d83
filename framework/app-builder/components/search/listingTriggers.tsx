import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import type { ProductIndexEntry } from '@framework/app-builder/integrations/search/createSearchInstance';
import { useInstance } from '@framework/app-builder/store/pageStore';
import { findRecord } from '@framework/app-builder/store/records';
import type { CommonProps } from '../commonProps';
import { TriggerArea } from '../TriggerArea';
import { type SearchBoxIds, useSearchBox } from './SearchZone';

/* Buttons that search, and that filter and sort a product index or the results of a search. */

type IndexProps = {
  instanceId?: string;
  productIndexId?: string;
  /** Whether the products are refetched at once. */
  willFetchProductIndex?: boolean;
};
type SearchProps = SearchBoxIds & {
  /** Whether the results are refetched at once. */
  willFetchSearchIndex?: boolean;
};

const useProductIndex = ({ instanceId, productIndexId }: IndexProps) =>
  findRecord(useInstance('search', instanceId)?.productIndices, productIndexId);

type Target = {
  listing?: Pick<ProductIndexEntry, 'selectSortOption' | 'toggleRefinement'>;
  willFetch?: boolean;
};

type FilterProps = CommonProps & {
  refinementId?: string;
  value?: string;
  /** Whether the press selects or deselects the filter value. */
  isSelected?: boolean;
};

function FilterButton({
  isSelected,
  listing,
  refinementId,
  value,
  willFetch,
  ...area
}: FilterProps & Target) {
  const press = () => {
    if (refinementId && value) listing?.toggleRefinement({ [refinementId]: [value] }, isSelected, willFetch);
  };
  return <TriggerArea {...area} onPress={press} />;
}

function BaseRefinementTrigger(props: FilterProps & IndexProps) {
  const { instanceId, productIndexId, willFetchProductIndex, ...filter } = props;
  return <FilterButton {...filter} listing={useProductIndex(props)} willFetch={willFetchProductIndex} />;
}

function BaseRefinementSearchTrigger(props: FilterProps & SearchProps) {
  const { instanceId, searchComponentId, willFetchSearchIndex, ...filter } = props;
  return <FilterButton {...filter} listing={useSearchBox(props)} willFetch={willFetchSearchIndex} />;
}

type SortProps = CommonProps & { sortId?: string };

function SortButton({ listing, sortId, willFetch, ...area }: SortProps & Target) {
  return <TriggerArea {...area} onPress={() => sortId && listing?.selectSortOption(sortId, willFetch)} />;
}

function BaseSortTriggerV2(props: SortProps & IndexProps) {
  const { instanceId, productIndexId, willFetchProductIndex, ...sort } = props;
  return <SortButton {...sort} listing={useProductIndex(props)} willFetch={willFetchProductIndex} />;
}

function BaseSortSearchTrigger(props: SortProps & SearchProps) {
  const { instanceId, searchComponentId, willFetchSearchIndex, ...sort } = props;
  return <SortButton {...sort} listing={useSearchBox(props)} willFetch={willFetchSearchIndex} />;
}

const indexTypes = { productIndexId: 'text', willFetchProductIndex: 'boolean' } as const;
const searchTypes = { searchComponentId: 'text', willFetchSearchIndex: 'boolean' } as const;
const filterTypes = { isSelected: 'boolean', refinementId: 'text', value: 'text' } as const;

export const RefinementTrigger = bindComponent(BaseRefinementTrigger, { ...filterTypes, ...indexTypes });
export const RefinementSearchTrigger = bindComponent(BaseRefinementSearchTrigger, {
  ...filterTypes,
  ...searchTypes,
});
export const SortTriggerV2 = bindComponent(BaseSortTriggerV2, { ...indexTypes, sortId: 'text' });
export const SortSearchTrigger = bindComponent(BaseSortSearchTrigger, { ...searchTypes, sortId: 'text' });

type SubmitProps = CommonProps &
  SearchBoxIds & { searchTerm?: string; nextCursor?: string; limit?: number; page?: number };

/**
 * Searches for a term. If a page or cursor is given, further results are appended to the visible ones, unless the
 * visible or the last requested results are for another term.
 */
function BaseSubmitSearchTrigger({
  instanceId,
  limit,
  nextCursor,
  page,
  searchComponentId,
  searchTerm,
  ...area
}: SubmitProps) {
  const searchBox = useSearchBox({ instanceId, searchComponentId });
  const press = () => {
    if (!searchBox) return;
    const pageData = { limit: limit || undefined };
    const input = {
      refinements: searchBox.selectedRefinements,
      searchTerm: searchTerm ?? searchBox.searchTerm ?? '',
      sortBy: searchBox.selectedSort,
    };
    const terms = [searchBox.lastInput?.searchTerm, searchBox.searchResults.payload?.searchTerm];
    const isNewTerm = terms.some((term) => searchTerm && term && searchTerm !== term);
    if (isNewTerm || (!nextCursor && page === undefined)) {
      searchBox.fetchProductResults({ ...input, pageData });
    } else {
      searchBox.loadMoreProductResults({ ...input, pageData: { ...pageData, nextCursor, page } });
    }
  };
  return <TriggerArea {...area} onPress={press} />;
}

export const SubmitSearchTrigger = bindComponent(BaseSubmitSearchTrigger, {
  limit: 'number',
  page: 'number',
  searchComponentId: 'text',
  searchTerm: 'text',
  nextCursor: 'text',
});
