import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { useDQLData } from '@framework/app-builder/dql/binding/useDQL';
import { useActionCreator } from '@framework/app-builder/store/hooks';
import type { CommonProps } from '../commonProps';
import { TriggerArea } from '../TriggerArea';
import { ProductIndexRemoveFilter } from './productIndexActions';

/** Removes the selected filter value that the repeater around this trigger provides as `$(Container)`. */
function BaseRemoveFilterTrigger(area: CommonProps) {
  const value = useDQLData('$(Container)');
  const remove = useActionCreator(ProductIndexRemoveFilter);
  return <TriggerArea {...area} onPress={() => typeof value === 'string' && remove(value)} />;
}

export const RemoveFilterTrigger = bindComponent(BaseRemoveFilterTrigger, {});
