import type { Base } from '../base/Base';
import type { Constructor } from '../mixin';
import { CategoriesMixin } from './CategoriesMixin';
import { ProductsMixin } from './ProductsMixin';

/** Loads the catalog: products and categories. */
export const ProductCatalogDataMixin = <T extends Constructor<Base>>(Parent: T) =>
  CategoriesMixin(ProductsMixin(Parent));
