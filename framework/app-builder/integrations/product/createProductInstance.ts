import type { AsyncState } from '@framework/app-builder/async/asyncState';
import { loadInto } from '@framework/app-builder/async/operation';
import { field, type Stateful, update } from '@framework/app-builder/store/stateful';
import { addRecord, type Records } from '../records';
import { createInitialSelection, type ProductSelection, selectOptionValue } from './optionSelection';
import type { Category, CategoryQuery, Product, ProductImplementation } from './ProductImplementation';

type ProductState = ProductSelection & { readonly product: AsyncState<Product | undefined> };
type CategoryState = { readonly category: AsyncState<Category | undefined> };
export type ProductEntry = ProductState & ReturnType<typeof createProduct>;

type InstanceState = {
  readonly products: Records<ProductEntry>;
  readonly categories: Records<CategoryState & ReturnType<typeof createCategory>>;
};

/** Creates a product, with the options that the shopper has selected. */
function createProduct(source: ProductImplementation, productId: string, record: Stateful<ProductState>) {
  const initialState: ProductState = { product: { status: 'idle', payload: undefined }, options: [] };
  const resetOptions = () => {
    const { payload } = record.state.product;
    if (payload) update(record, createInitialSelection(payload));
  };
  return {
    ...initialState,
    productId,
    fetchProduct: loadInto(
      field(record, 'product'),
      () => source.fetchProduct({ id: productId }),
      resetOptions,
    ),
    selectOption(optionId: string, optionValue: string) {
      const { options, product } = record.state;
      if (!product.payload?.variants) return;
      const selected = { optionId, optionValue };
      update(record, selectOptionValue(product.payload, product.payload.variants, options, selected));
    },
    resetOptions,
  };
}

function createCategory(source: ProductImplementation, categoryId: string, record: Stateful<CategoryState>) {
  const initialState: CategoryState = { category: { status: 'idle', payload: undefined } };
  return {
    ...initialState,
    categoryId,
    fetchCategory: loadInto(field(record, 'category'), (query?: CategoryQuery) =>
      source.fetchCategory({ id: categoryId, query }),
    ),
  };
}

/** Creates the products and categories that components of a page have requested. */
export function createProductInstance(
  source: ProductImplementation,
  instanceId: string,
  instance: Stateful<InstanceState>,
) {
  const initialState: InstanceState = { products: new Map(), categories: new Map() };
  return {
    ...initialState,
    instanceId,
    addProductData: (productId: string) =>
      addRecord(field(instance, 'products'), productId, (product, id) => createProduct(source, id, product)),
    addCategory: (categoryId: string) =>
      addRecord(field(instance, 'categories'), categoryId, (category, id) =>
        createCategory(source, id, category),
      ),
  };
}
