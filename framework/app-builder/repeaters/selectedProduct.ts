import { isObject } from '@framework/guards/isObject';
import { createObservableValue } from '@framework/state/createExternalState';
import { createContext } from 'react';
import { isVariantId } from './findProductId';

/** The selected values of a product by option name. */
type Selection = Readonly<Record<string, unknown>>;

type Product = Readonly<Record<string, unknown>>;

/**
 * The product on which the triggers inside act. Outside of a product, there is none. They get its state only when they
 * are pressed, so that a selection doesn't re-render them.
 */
type SelectedProduct = {
  /** Returns the product with the selected quantity and options. */
  getProduct?(): Product;
  /** Returns what `AddToCartTrigger` adds: the product or, in the row of a size, the product with that size. */
  getAddition?(): Product;
  changeQuantity?(difference: number): void;
  /** Without a value, the option is deselected. */
  selectOption?(name: string, value?: unknown): void;
};

export const SelectedProductContext = createContext<SelectedProduct>({});

const getList = (value: unknown): readonly unknown[] => (Array.isArray(value) ? value : []);

/** Returns the variants that match the selected options. */
const selectVariants = (variants: readonly unknown[], selection: Selection) =>
  variants.filter((variant) => {
    const pairs = getList(isObject(variant) && variant.optionValues).filter(isObject);
    return Object.entries(selection).every(([name, value]) =>
      pairs.some((pair) => (pair.name === name || pair.alias === name) && pair.value === value),
    );
  });

function selectOption(product: Product, name: string, value?: unknown) {
  const selected = isObject(product.selectedOptions) ? product.selectedOptions : {};
  const { [name]: _, ...others } = selected;
  const selectedOptions = value === undefined ? others : { ...selected, [name]: value };
  return {
    ...product,
    selectedOptions,
    selectedVariants: selectVariants(getList(product.variants), selectedOptions),
  };
}

/**
 * Returns a product with one of its variants or option values selected. For a variant of another product, only that
 * variant is returned, and any other record changes nothing.
 */
export function selectRecord(product: Product, record: Product): Product {
  const variant = getList(product.variants).find(
    (each) => isObject(each) && each.id !== undefined && each.id === record.id,
  );
  if (variant) return { ...product, selectedVariants: [variant] };
  if (isVariantId(record.id)) return { selectedVariants: [record] };
  const hasValue = (value: unknown) => isObject(value) && value.value === record.value;
  const option = getList(product.options).find(
    (each) => isObject(each) && getList(each.values).some(hasValue),
  );
  if (record.value === undefined || !isObject(option)) return product;
  return selectOption(product, String(option.name ?? option.id), record.value);
}

/** Creates the initial state of a product. The shop's `quantity` is the stock, not the selected quantity. */
export const createProductState = (product: Product) => ({
  id: '',
  title: '',
  ...product,
  quantity: 1,
  selectedVariants: getList(product.variants),
  selectedOptions: {},
});

/** Creates a product of which the shopper selects options and a quantity. */
export function createSelectedProduct(initial: Product) {
  const {
    getState: getProduct,
    setState,
    subscribe,
  } = createObservableValue<Product>(createProductState(initial));
  return {
    getProduct,
    getAddition: getProduct,
    changeQuantity(difference: number) {
      const product = getProduct();
      setState({ ...product, quantity: Math.max(1, Number(product.quantity) + difference) });
    },
    selectOption: (name: string, value?: unknown) => setState(selectOption(getProduct(), name, value)),
    subscribe,
  };
}
