import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { findProductId } from '@framework/app-builder/repeaters/findProductId';
import { SelectedProductContext } from '@framework/app-builder/repeaters/selectedProduct';
import { isObject } from '@framework/guards/isObject';
import { readNumber, readText } from '@framework/guards/readers';
import { useContext } from 'react';
import { useAddToBag } from '../actions/AddToBagTrigger';
import type { CommonProps } from '../commonProps';
import { TriggerArea } from '../TriggerArea';

/**
 * Creates the item for the bag. It contains a variant only if no other one matches the selected options. Without a
 * product, its id is empty, and the bag shows that there is nothing to buy.
 */
function toCartAddition(product: Readonly<Record<string, unknown>> = {}) {
  const { quantity, selectedOptions, selectedVariants } = product;
  const [variant, ...otherVariants] = Array.isArray(selectedVariants) ? selectedVariants : [];
  const variantId = isObject(variant) && otherVariants.length === 0 ? readText(variant.id) : undefined;
  return {
    productId: findProductId(product) ?? '',
    quantity: readNumber(quantity),
    ...(variantId === undefined
      ? { selectedOptions: isObject(selectedOptions) ? selectedOptions : undefined }
      : { variantId }),
  };
}

function BaseAddToCartTrigger(area: CommonProps) {
  const { getAddition } = useContext(SelectedProductContext);
  const addToBag = useAddToBag();
  return <TriggerArea {...area} onPress={() => addToBag(toCartAddition(getAddition?.()))} />;
}

function BaseDecrementQuantityTrigger(area: CommonProps) {
  const { changeQuantity } = useContext(SelectedProductContext);
  return <TriggerArea {...area} onPress={() => changeQuantity?.(-1)} />;
}

function BaseIncrementQuantityTrigger(area: CommonProps) {
  const { changeQuantity } = useContext(SelectedProductContext);
  return <TriggerArea {...area} onPress={() => changeQuantity?.(1)} />;
}

type OptionProps = CommonProps & {
  name?: string;
  /** Without a value, the option is deselected. */
  value?: string;
};

function BaseSelectOptionTrigger({ name, value, ...area }: OptionProps) {
  const { selectOption } = useContext(SelectedProductContext);
  const press = () => {
    if (name) selectOption?.(name, value || undefined);
    else console.warn("BaseSelectOptionTrigger: Attempted to change option without 'name' prop set.");
  };
  return <TriggerArea {...area} onPress={press} />;
}

export const AddToCartTrigger = bindComponent(BaseAddToCartTrigger, {});
export const DecrementQuantityTrigger = bindComponent(BaseDecrementQuantityTrigger, {});
export const IncrementQuantityTrigger = bindComponent(BaseIncrementQuantityTrigger, {});
export const SelectOptionTrigger = bindComponent(BaseSelectOptionTrigger, { name: 'text', value: 'text' });
