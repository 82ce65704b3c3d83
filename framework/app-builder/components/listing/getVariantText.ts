import pluralize from 'pluralize';
import type { ListedProduct } from './ProductIndexRecord';

/** What there is to choose from, such as "3 Colors". */
export const getVariantText = ({ options = [] }: Pick<ListedProduct, 'options'>): string =>
  options
    .filter(({ values }) => values.length > 1)
    .map(({ name, values }) => `${values.length} ${pluralize(name)}`)
    .join(' ');
