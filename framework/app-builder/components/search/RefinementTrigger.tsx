import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { useSearch } from '@framework/app-builder/integrations/search/searchHooks';
import type { CommonProps } from '../commonProps';
import { TriggerArea } from '../TriggerArea';

type Props = CommonProps & {
  instanceId?: string;
  productIndexId?: string;
  refinementId?: string;
  value?: string;
  /** What it shall be, not what it is. */
  isSelected?: boolean;
  willFetchProductIndex?: boolean;
};

/** Narrows a product index by a value, or no longer does. */
function BaseRefinementTrigger({
  instanceId,
  isSelected,
  productIndexId,
  refinementId,
  value,
  willFetchProductIndex,
  ...area
}: Props) {
  const { getSearchInstance } = useSearch();
  const press = () => {
    if (!refinementId || !value) return;
    const index = getSearchInstance(instanceId)?.getProductIndex(productIndexId);
    index?.toggleRefinement({ [refinementId]: [value] }, isSelected, willFetchProductIndex);
  };
  return <TriggerArea {...area} onPress={press} />;
}

export const RefinementTrigger = bindComponent(BaseRefinementTrigger, {
  boolean: ['isSelected', 'willFetchProductIndex'],
  text: ['productIndexId', 'refinementId', 'value'],
});
