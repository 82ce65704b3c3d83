import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { useSearchInstance } from '@framework/app-builder/integrations/search/searchHooks';
import type { CommonProps } from '../commonProps';
import { TriggerArea } from '../TriggerArea';

type Props = CommonProps & {
  instanceId?: string;
  productIndexId?: string;
  refinementId?: string;
  value?: string;
  /** Whether the press selects or deselects the filter value. */
  isSelected?: boolean;
  willFetchProductIndex?: boolean;
};

/** Filters a product index by a value, or removes that filter. */
function BaseRefinementTrigger({
  instanceId,
  isSelected,
  productIndexId,
  refinementId,
  value,
  willFetchProductIndex,
  ...area
}: Props) {
  const instance = useSearchInstance(instanceId);
  const press = () => {
    if (!refinementId || !value) return;
    const productIndex = instance?.getProductIndex(productIndexId);
    productIndex?.toggleRefinement({ [refinementId]: [value] }, isSelected, willFetchProductIndex);
  };
  return <TriggerArea {...area} onPress={press} />;
}

export const RefinementTrigger = bindComponent(BaseRefinementTrigger, {
  isSelected: 'boolean',
  willFetchProductIndex: 'boolean',
  productIndexId: 'text',
  refinementId: 'text',
  value: 'text',
});
