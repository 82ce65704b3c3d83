import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import type { CartAddition } from '@framework/app-builder/integrations/createCartInstance';
import { findProductId } from '@framework/app-builder/repeaters/findProductId';
import { SelectedProductContext } from '@framework/app-builder/repeaters/selectedProduct';
import { useInstance } from '@framework/app-builder/store/pageStore';
import { findRecord } from '@framework/app-builder/store/records';
import { isObject } from '@framework/guards/isObject';
import { readNumber, readText } from '@framework/guards/readers';
import { useContext } from 'react';
import type { CommonProps } from '../commonProps';
import { TriggerArea, useDoubleTapGuard } from '../TriggerArea';

/* Buttons that act on a product. Those of the first version find it in the zone around them. */

/**
 * Returns a function that adds a product to the bag. It ignores further presses for the same one until it is added, and
 * the second tap of a double tap, by which time it may already have been added. The bag shows the outcome, not the
 * trigger.
 */
function useAddToBag(instanceId?: string): (item: CartAddition) => void {
  const cart = useInstance('cart', instanceId);
  const isNewPress = useDoubleTapGuard();
  return (item) => {
    if (item.productId === undefined && item.variantId === undefined) return;
    if (!cart?.isAdding(item) && isNewPress(item)) cart?.addCartItem(item);
  };
}

type AdditionProps = CommonProps & { instanceId?: string; productId?: string; variantId?: string };

function BaseAddToBagTrigger({ instanceId, productId, variantId, ...area }: AdditionProps) {
  const add = useAddToBag(instanceId);
  return <TriggerArea {...area} onPress={() => add({ productId, variantId })} />;
}

type ProductOptionProps = CommonProps & {
  instanceId?: string;
  optionId?: string;
  productId?: string;
  value?: string;
};

/** Selects a value for one of a product's options, such as its size or color. */
function BaseSelectProductOptionTrigger({
  instanceId,
  optionId,
  productId,
  value = '',
  ...area
}: ProductOptionProps) {
  const product = findRecord(useInstance('product', instanceId)?.products, productId);
  const select = () => {
    if (optionId) product?.selectOption(optionId, value);
    else {
      console.warn("BaseSelectProductOptionTrigger: Attempted to change option without 'name' prop set.");
    }
  };
  return <TriggerArea {...area} onPress={select} />;
}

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
export const AddToBagTrigger = bindComponent(BaseAddToBagTrigger, { productId: 'text', variantId: 'text' });
export const SelectProductOptionTrigger = bindComponent(BaseSelectProductOptionTrigger, {
  optionId: 'text',
  productId: 'text',
  value: 'text',
});
