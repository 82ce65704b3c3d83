import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import type { CommonProps } from '../commonProps';
import { TriggerArea } from '../TriggerArea';
import { readLimit } from './readLimit';
import { type SearchSelection, useSearchComponent } from './useSearchComponent';

type Props = CommonProps &
  SearchSelection & { searchTerm?: string; nextCursor?: string; limit?: number | string; page?: number };

/** Searches for a term, or loads a further page of the results if a page is named. */
function BaseSubmitSearchTrigger({
  instanceId,
  limit,
  nextCursor,
  page,
  searchComponentId,
  searchTerm,
  ...area
}: Props) {
  const { component } = useSearchComponent({ instanceId, searchComponentId });
  const press = () => {
    if (!component) return;
    const input = {
      pageData: { limit: readLimit(limit), nextCursor, page },
      refinements: component.selectedRefinements,
      searchTerm: searchTerm ?? component.searchTerm ?? '',
      sortBy: component.selectedSort,
    };
    if (nextCursor || page !== undefined) component.loadMoreProductResults(input);
    else component.fetchProductResults(input);
  };
  return <TriggerArea {...area} onPress={press} />;
}

export const SubmitSearchTrigger = bindComponent(BaseSubmitSearchTrigger, {
  number: ['limit', 'page'],
  text: ['searchComponentId', 'searchTerm', 'nextCursor'],
});
