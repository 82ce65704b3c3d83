import { isObject } from '@framework/guards/isObject';
import { createActionCreator, matches } from '../store/actions';
import { combineActionReducers, on } from '../store/reducers';

/** The values that the shopper has chosen of a product, by the names of its options. */
type Selection = Readonly<Record<string, unknown>>;

/** A product with the shopper's choice of quantity and options, and all other fields that the product has. */
export type ProductState = Readonly<Record<string, unknown>> & {
  readonly quantity: number;
  readonly selectedOptions: Selection;
  readonly selectedVariants: readonly unknown[];
};

export const ProductIncrementQuantity = createActionCreator({
  actionKey: 'Product.incrementQuantity',
  callback: () => undefined,
});
export const ProductDecrementQuantity = createActionCreator({
  actionKey: 'Product.decrementQuantity',
  callback: () => undefined,
});
/** Without a value, the choice for the option is removed. */
export const ProductSelectOption = createActionCreator({
  actionKey: 'Product.selectOption',
  callback: (name: string, value?: unknown) => ({ name, value }),
});

const listOf = (value: unknown): readonly unknown[] => (Array.isArray(value) ? value : []);

/** The variants that have all chosen values. */
export const selectNewVariants = (variants: readonly unknown[]) => (selection: Selection) =>
  variants.filter((variant) => {
    const pairs = listOf(isObject(variant) && variant.optionValues).filter(isObject);
    return Object.entries(selection).every(([name, value]) =>
      pairs.some((pair) => (pair.name === name || pair.alias === name) && pair.value === value),
    );
  });

export const processSelectedOptions =
  (selectedOptions: Selection, variants: readonly unknown[]) => (name: string, value?: unknown) => {
    const { [name]: _, ...others } = selectedOptions;
    const selection = value === undefined ? others : { ...selectedOptions, [name]: value };
    return { selectedOptions: selection, selectedVariants: selectNewVariants(variants)(selection) };
  };

/** The first state of a product. The product's own fields come before the defaults. */
export const createProductState = (product: Readonly<Record<string, unknown>>): ProductState => ({
  id: '',
  title: '',
  quantity: 1,
  selectedVariants: listOf(product.variants),
  selectedOptions: {},
  ...product,
});

export const reduceProduct = combineActionReducers<ProductState>(
  on(matches(ProductIncrementQuantity), () => (state) => ({ ...state, quantity: state.quantity + 1 })),
  on(
    matches(ProductDecrementQuantity),
    () => (state) => (state.quantity === 1 ? state : { ...state, quantity: state.quantity - 1 }),
  ),
  on(matches(ProductSelectOption), ({ payload: { name, value } }) => (state) => ({
    ...state,
    ...processSelectedOptions(state.selectedOptions, listOf(state.variants))(name, value),
  })),
);
