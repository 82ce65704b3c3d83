import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { useDQLData } from '@framework/app-builder/dql/binding/useDQL';
import { useContext } from 'react';
import type { CommonProps } from '../commonProps';
import { TriggerArea } from '../TriggerArea';
import { ProductListContext } from './useProductList';

/** Removes the selected filter value that the repeater around this trigger provides as `$(Container)`. */
function BaseRemoveFilterTrigger(area: CommonProps) {
  const value = useDQLData('$(Container)');
  const list = useContext(ProductListContext);
  return <TriggerArea {...area} onPress={() => typeof value === 'string' && list?.removeFilter(value)} />;
}

export const RemoveFilterTrigger = bindComponent(BaseRemoveFilterTrigger, {});
