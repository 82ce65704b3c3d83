import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { findProductId } from '@framework/app-builder/repeaters/findProductId';
import {
  ProductAddToCart,
  ProductDecrementQuantity,
  ProductIncrementQuantity,
  ProductSelectOption,
} from '@framework/app-builder/repeaters/productStore';
import { useActionCreator, useStore } from '@framework/app-builder/store/hooks';
import { isObject } from '@framework/guards/isObject';
import { readNumber, readText } from '@framework/guards/readers';
import { useAddToBag } from '../actions/AddToBagTrigger';
import type { CommonProps } from '../commonProps';
import { TriggerArea } from '../TriggerArea';

/**
 * Creates the item for the bag. It contains a variant only if no other one matches the selected options. Without a
 * product, its id is empty, and the bag shows that there is nothing to buy.
 */
function toCartAddition(state: unknown) {
  const product = isObject(state) ? state : {};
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
  const store = useStore(ProductAddToCart);
  const addToBag = useAddToBag();
  const press = () => {
    store.dispatch(ProductAddToCart.create(store.state));
    addToBag(toCartAddition(store.state));
  };
  return <TriggerArea {...area} onPress={press} />;
}

function BaseDecrementQuantityTrigger(area: CommonProps) {
  const decrement = useActionCreator(ProductDecrementQuantity);
  return <TriggerArea {...area} onPress={() => decrement()} />;
}

function BaseIncrementQuantityTrigger(area: CommonProps) {
  const increment = useActionCreator(ProductIncrementQuantity);
  return <TriggerArea {...area} onPress={() => increment()} />;
}

type OptionProps = CommonProps & {
  name?: string;
  /** Without a value, the option is deselected. */
  value?: string;
};

function BaseSelectOptionTrigger({ name, value, ...area }: OptionProps) {
  const selectOption = useActionCreator(ProductSelectOption);
  const press = () => {
    if (name) selectOption(name, value || undefined);
    else console.warn("BaseSelectOptionTrigger: Attempted to change option without 'name' prop set.");
  };
  return <TriggerArea {...area} onPress={press} />;
}

export const AddToCartTrigger = bindComponent(BaseAddToCartTrigger, {});
export const DecrementQuantityTrigger = bindComponent(BaseDecrementQuantityTrigger, {});
export const IncrementQuantityTrigger = bindComponent(BaseIncrementQuantityTrigger, {});
export const SelectOptionTrigger = bindComponent(BaseSelectOptionTrigger, { name: 'text', value: 'text' });
