import type { CommerceOption, CommerceProduct } from '@framework/shop-records/product/CommerceProduct';
import type {
  CommerceCategory,
  CommerceRootCategory,
} from '@framework/shop-records/product/normalizeCategory';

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
