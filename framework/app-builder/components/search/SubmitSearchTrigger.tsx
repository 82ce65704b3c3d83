import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import type { CommonProps } from '../commonProps';
import { TriggerArea } from '../TriggerArea';
import { readLimit } from './readLimit';
import { type SearchSelection, useSearchBox } from './useSearchBox';

type Props = CommonProps &
  SearchSelection & { searchTerm?: string; nextCursor?: string; limit?: number | string; page?: number };

/**
 * Searches for a term. If a page is given, more of the visible results are loaded, unless these or the last requested
 * ones are for another term.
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
  const { component } = useSearchBox({ instanceId, searchComponentId });
  const press = () => {
    if (!component) return;
    const pageData = { limit: readLimit(limit) };
    const input = {
      refinements: component.selectedRefinements,
      searchTerm: searchTerm ?? component.searchTerm ?? '',
      sortBy: component.selectedSort,
    };
    const terms = [component.lastInput?.searchTerm, component.searchResults.payload?.searchTerm];
    const isNewTerm = terms.some((term) => searchTerm && term && searchTerm !== term);
    if (isNewTerm || (!nextCursor && page === undefined)) {
      component.fetchProductResults({ ...input, pageData });
    } else {
      component.loadMoreProductResults({ ...input, pageData: { ...pageData, nextCursor, page } });
    }
  };
  return <TriggerArea {...area} onPress={press} />;
}

export const SubmitSearchTrigger = bindComponent(BaseSubmitSearchTrigger, {
  number: ['limit', 'page'],
  text: ['searchComponentId', 'searchTerm', 'nextCursor'],
});
