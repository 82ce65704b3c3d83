import { type AsyncState, loadInto } from '@framework/app-builder/store/asyncState';
import { addRecord, field, type Records, type Stateful, update } from '@framework/app-builder/store/records';
import type {
  CommerceCategory,
  CommerceOption,
  CommerceProduct,
  CommerceRootCategory,
} from '@framework/shop-records/CommerceProduct';
import { createInitialSelection, type ProductSelection, selectOptionValue } from './optionSelection';

/** An option of a product. Pages for several shops find it by its alias if a shop translates its name. */
export type NamedOption = CommerceOption & { readonly alias?: string };

/** A product. Only the storefront always returns its options. */
export type Product = Omit<CommerceProduct, 'options'> & { readonly options?: readonly NamedOption[] };

export type Category = CommerceCategory | CommerceRootCategory;

export type CategoryQuery = { page?: number; limit?: number; levels?: number };

/** The operations of a source that the product domain calls. */
export type ProductImplementation = {
  fetchProduct(args: { id: string }): Product | Promise<Product>;
  fetchCategory(args: { id: string; query?: CategoryQuery }): Category | Promise<Category>;
};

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
    const { payload } = record.getState().product;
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
      const { options, product } = record.getState();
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
      addRecord(field(instance, 'products'), productId, (product) =>
        createProduct(source, productId, product),
      ),
    addCategory: (categoryId: string) =>
      addRecord(field(instance, 'categories'), categoryId, (category) =>
        createCategory(source, categoryId, category),
      ),
  };
}
