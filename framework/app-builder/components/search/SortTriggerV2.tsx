import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { useSearchInstance } from '@framework/app-builder/integrations/search/searchHooks';
import type { CommonProps } from '../commonProps';
import { TriggerArea } from '../TriggerArea';

type Props = CommonProps & {
  instanceId?: string;
  productIndexId?: string;
  sortId?: string;
  willFetchProductIndex?: boolean;
};

function BaseSortTrigger({ instanceId, productIndexId, sortId, willFetchProductIndex, ...area }: Props) {
  const instance = useSearchInstance(instanceId);
  const press = () => {
    if (!sortId) return;
    const productIndex = instance?.getProductIndex(productIndexId);
    productIndex?.selectSortOption(sortId, willFetchProductIndex);
  };
  return <TriggerArea {...area} onPress={press} />;
}

export const SortTriggerV2 = bindComponent(BaseSortTrigger, {
  willFetchProductIndex: 'boolean',
  productIndexId: 'text',
  sortId: 'text',
});
