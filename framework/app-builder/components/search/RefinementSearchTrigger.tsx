import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import type { CommonProps } from '../commonProps';
import { TriggerArea } from '../TriggerArea';
import { type SearchSelection, useSearchComponent } from './useSearchComponent';

type Props = CommonProps &
  SearchSelection & {
    refinementId?: string;
    value?: string;
    /** What it shall be, not what it is. */
    isSelected?: boolean;
    willFetchSearchIndex?: boolean;
  };

/** Narrows what was found by a value, or no longer does. */
function BaseRefinementSearchTrigger({
  instanceId,
  isSelected,
  refinementId,
  searchComponentId,
  value,
  willFetchSearchIndex,
  ...area
}: Props) {
  const { component } = useSearchComponent({ instanceId, searchComponentId });
  const press = () => {
    if (!refinementId || !value) return;
    component?.toggleRefinement({ [refinementId]: [value] }, isSelected, willFetchSearchIndex);
  };
  return <TriggerArea {...area} onPress={press} />;
}

export const RefinementSearchTrigger = bindComponent(BaseRefinementSearchTrigger, {
  boolean: ['isSelected', 'willFetchSearchIndex'],
  text: ['searchComponentId', 'refinementId', 'value'],
});
