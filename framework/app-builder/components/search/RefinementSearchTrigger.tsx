import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import type { CommonProps } from '../commonProps';
import { TriggerArea } from '../TriggerArea';
import { type SearchBoxIds, useSearchBox } from './useSearchBox';

type Props = CommonProps &
  SearchBoxIds & {
    refinementId?: string;
    value?: string;
    /** Whether the press selects or deselects the filter value. */
    isSelected?: boolean;
    /** Whether the results are refetched at once. */
    willFetchSearchIndex?: boolean;
  };

/** Filters the results of a search by a value, or removes that filter. */
function BaseRefinementSearchTrigger({
  instanceId,
  isSelected,
  refinementId,
  searchComponentId,
  value,
  willFetchSearchIndex,
  ...area
}: Props) {
  const { searchBox } = useSearchBox({ instanceId, searchComponentId });
  const press = () => {
    if (!refinementId || !value) return;
    searchBox?.toggleRefinement({ [refinementId]: [value] }, isSelected, willFetchSearchIndex);
  };
  return <TriggerArea {...area} onPress={press} />;
}

export const RefinementSearchTrigger = bindComponent(BaseRefinementSearchTrigger, {
  isSelected: 'boolean',
  willFetchSearchIndex: 'boolean',
  searchComponentId: 'text',
  refinementId: 'text',
  value: 'text',
});
