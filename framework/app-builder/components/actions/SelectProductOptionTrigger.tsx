import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { findRecord } from '@framework/app-builder/integrations/records';
import { useInstance } from '@framework/app-builder/store/hooks';
import type { CommonProps } from '../commonProps';
import { TriggerArea } from '../TriggerArea';

type Props = CommonProps & { instanceId?: string; optionId?: string; productId?: string; value?: string };

/** Selects a value for one of a product's options, such as its size or color. */
function BaseSelectProductOptionTrigger({ instanceId, optionId, productId, value = '', ...area }: Props) {
  const product = findRecord(useInstance('product', instanceId)?.products, productId);
  const select = () => {
    if (optionId) product?.selectOption(optionId, value);
    else {
      console.warn("BaseSelectProductOptionTrigger: Attempted to change option without 'name' prop set.");
    }
  };
  return <TriggerArea {...area} onPress={select} />;
}

export const SelectProductOptionTrigger = bindComponent(BaseSelectProductOptionTrigger, {
  optionId: 'text',
  productId: 'text',
  value: 'text',
});
