import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import type { CommonProps } from '../commonProps';
import { TriggerArea } from '../TriggerArea';
import { type SearchBoxIds, useSearchBox } from './useSearchBox';

type Props = CommonProps &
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
}: Props) {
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
