import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import type { CommonProps } from '../commonProps';
import { TriggerArea } from '../TriggerArea';
import { type SearchBoxIds, useSearchBox } from './useSearchBox';

type Props = CommonProps &
  SearchBoxIds & {
    sortId?: string;
    /** Whether the results are refetched at once. */
    willFetchSearchIndex?: boolean;
  };

/** Sorts the results of a search. */
function BaseSortSearchTrigger({
  instanceId,
  searchComponentId,
  sortId,
  willFetchSearchIndex,
  ...area
}: Props) {
  const { searchBox } = useSearchBox({ instanceId, searchComponentId });
  const press = () => {
    if (sortId) searchBox?.selectSortOption(sortId, willFetchSearchIndex);
  };
  return <TriggerArea {...area} onPress={press} />;
}

export const SortSearchTrigger = bindComponent(BaseSortSearchTrigger, {
  willFetchSearchIndex: 'boolean',
  searchComponentId: 'text',
  sortId: 'text',
});
