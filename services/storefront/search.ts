/*
 * Finds products by the beginnings of words, with no index and no ranking: the results keep the
 * order of the list passed in.
 */
import type { Product } from '@services/seed/catalogue';
import { titleOf } from '@services/seed/descriptions';
import { typeOf } from '@services/seed/goods';
import type { Scope } from './scope';

const departments: Readonly<Record<string, string>> = {
  mens: 'men mens',
  wmns: 'women womens wmns',
  unisex: 'men women unisex',
  kids: 'kids',
  baby: 'baby',
};

/** Products in which every word begins some word: of the title, the maker, the type or the department. */
export function searchProducts({ language }: Scope, products: readonly Product[], query: string): Product[] {
  // A query without a letter or digit leaves no words, and then every product matches.
  const asked = query
    .toLowerCase()
    .normalize('NFD')
    .split(/[^\p{L}\p{N}]+/u)
    .filter(Boolean);
  return products.filter((product) => {
    // The English title counts in each language, so a Japanese request finds it too.
    const words = [
      titleOf(product, 'en'),
      titleOf(product, language),
      product.brand.name,
      typeOf(product),
      departments[product.audience] ?? '',
    ]
      .join(' ')
      .toLowerCase()
      .split(/[^\p{L}\p{N}]+/u);
    return asked.every((word) => words.some((own) => own.startsWith(word)));
  });
}
