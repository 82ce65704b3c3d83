import { isObject } from '@framework/guards/isObject';
import { createActionCreator, matches } from '../store/actions';
import type { PageStore } from '../store/hooks';
import { combineActionReducers, on } from '../store/reducers';
import { isVariantId } from './findProductId';

/** The selected values of a product by option name. */
type Selection = Readonly<Record<string, unknown>>;

type Product = Readonly<Record<string, unknown>>;

/** A product with the selected quantity and options, and all of its other fields. */
export type ProductState = Product & {
  readonly quantity: number;
  readonly selectedOptions: Selection;
  readonly selectedVariants: readonly unknown[];
};

/** Requests that a product is added to the bag, with the selected options and quantity. */
export const ProductAddToCart = createActionCreator({
  actionKey: 'Product.addToCart',
  callback: (product: unknown) => product,
});
export const ProductIncrementQuantity = createActionCreator({
  actionKey: 'Product.incrementQuantity',
  callback: () => undefined,
});
export const ProductDecrementQuantity = createActionCreator({
  actionKey: 'Product.decrementQuantity',
  callback: () => undefined,
});
/** Without a value, the option is deselected. */
export const ProductSelectOption = createActionCreator({
  actionKey: 'Product.selectOption',
  callback: (name: string, value?: unknown) => ({ name, value }),
});

const getList = (value: unknown): readonly unknown[] => (Array.isArray(value) ? value : []);

/** Returns the variants that match the selected options. */
export const selectNewVariants = (variants: readonly unknown[]) => (selection: Selection) =>
  variants.filter((variant) => {
    const pairs = getList(isObject(variant) && variant.optionValues).filter(isObject);
    return Object.entries(selection).every(([name, value]) =>
      pairs.some((pair) => (pair.name === name || pair.alias === name) && pair.value === value),
    );
  });

export const processSelectedOptions =
  (selectedOptions: Selection, variants: readonly unknown[]) => (name: string, value?: unknown) => {
    const { [name]: _, ...rest } = selectedOptions;
    const selection = value === undefined ? rest : { ...selectedOptions, [name]: value };
    return { selectedOptions: selection, selectedVariants: selectNewVariants(variants)(selection) };
  };

/**
 * Returns a product with one of its variants or option values selected. For a variant of another product, only that
 * variant is returned, and any other record changes nothing.
 */
function selectRecord(product: unknown, record: unknown): unknown {
  if (!isObject(product) || !isObject(record)) return product;
  const variants = getList(product.variants);
  const variant = variants.find((each) => isObject(each) && each.id !== undefined && each.id === record.id);
  if (variant) return { ...product, selectedVariants: [variant] };
  if (isVariantId(record.id)) return { selectedVariants: [record] };
  const hasValue = (value: unknown) => isObject(value) && value.value === record.value;
  const option = getList(product.options).find(
    (each) => isObject(each) && getList(each.values).some(hasValue),
  );
  if (record.value === undefined || !isObject(option)) return product;
  const selected = isObject(product.selectedOptions) ? product.selectedOptions : {};
  const choose = processSelectedOptions(selected, variants);
  return { ...product, ...choose(String(option.name ?? option.id), record.value) };
}

const withState = (store: PageStore, read: (state: unknown) => unknown): PageStore => ({
  dispatch: (action) => store.dispatch(action),
  registerEffect: (effect) => store.registerEffect(effect),
  get state() {
    return read(store.state);
  },
  state$: store.state$,
});

/** Returns the store of a product in which the variant or option value of a list row is selected. */
export const withSelectedRecord = (store: PageStore, record: unknown): PageStore =>
  withState(store, (product) => selectRecord(product, record));

const getSelection = (product: unknown) => (isObject(product) ? product.selectedOptions : undefined);

/**
 * Returns the store of a listed color, which is a product of its own. Options that are not selected for it are those
 * selected on the surrounding page.
 */
export const withSelectionOf = (page: PageStore, color: PageStore): PageStore =>
  withState(color, (product) => ({
    ...(isObject(product) && product),
    selectedOptions: Object.assign({}, getSelection(page.state), getSelection(product)),
  }));

/** Marks the option values of a product that are available. Only `ProductZone` and other old zones read this. */
function markAvailableOptions(product: Product): readonly unknown[] {
  const availableVariants = getList(product.variants).filter(
    (each) => isObject(each) && each.available !== false,
  );
  const selectVariants = selectNewVariants(availableVariants);
  return getList(product.options).map((option) => {
    if (!isObject(option)) return option;
    const values = getList(option.values).map((value) =>
      isObject(value) && 'available' in value
        ? { ...value, available: selectVariants({ [String(option.name)]: value.value }).length > 0 }
        : value,
    );
    return { ...option, values };
  });
}

/** Sets whether a product is orderable, from `available`, and which option values are available, from its variants. */
export function markAvailability<P extends Product>(product: P): P {
  const { available, inventory } = product;
  return {
    ...product,
    ...(isObject(inventory) &&
      'orderable' in inventory && { inventory: { ...inventory, orderable: available } }),
    options: markAvailableOptions(product),
  };
}

/** Creates the initial state of a product. The shop's `quantity` is the stock, not the selected quantity. */
export const createProductState = (product: Product): ProductState => ({
  id: '',
  title: '',
  ...product,
  quantity: 1,
  selectedVariants: getList(product.variants),
  selectedOptions: {},
});

export const reduceProduct = combineActionReducers<ProductState>(
  on(matches(ProductIncrementQuantity), () => (state) => ({ ...state, quantity: state.quantity + 1 })),
  on(
    matches(ProductDecrementQuantity),
    () => (state) => (state.quantity === 1 ? state : { ...state, quantity: state.quantity - 1 }),
  ),
  on(matches(ProductSelectOption), ({ payload: { name, value } }) => (state) => ({
    ...state,
    ...processSelectedOptions(state.selectedOptions, getList(state.variants))(name, value),
  })),
);
