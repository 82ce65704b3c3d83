import pluralize from 'pluralize';
import type { ListedProduct } from './ProductIndexRecord';

/** Says how many values each option of a product has, such as "3 Colors". Options with a single value are left out. */
export const getVariantText = ({ options = [] }: Pick<ListedProduct, 'options'>): string =>
  options
    .filter(({ values }) => values.length > 1)
    .map(({ name, values }) => `${values.length} ${pluralize(name)}`)
    .join(' ');
