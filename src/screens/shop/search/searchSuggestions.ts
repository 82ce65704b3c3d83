import type { SearchSuggestions } from '@framework/commerce-datasource/records/SearchSuggestions';
import { commerceDataSourcePromise } from '@/commerce/storefront/dataSources';
import { defineQuery } from '@/state/query/defineQuery';

/** The shop's suggestions for the beginning of a word. */
export const searchSuggestionsQuery = defineQuery((keyword: string) => ({
  key: ['shopify', 'search-suggestions', keyword],
  fetch: async () => (await commerceDataSourcePromise).searchSuggestion(keyword),
  access: 'everybody',
}));

/** The largest number of suggestions of each kind. */
const MOST = 4;

/** The suggested titles, each once: first words, then products and categories. */
export function listSuggestions({
  categorySuggestions,
  keywordSuggestions,
  productSuggestions,
}: SearchSuggestions): string[] {
  const kinds = [keywordSuggestions, productSuggestions?.products, categorySuggestions?.categories];
  const titles = kinds.flatMap((kind = []) => kind.slice(0, MOST).map(({ title }) => title));
  const names = titles.map((title) => title.toLowerCase());
  return titles.filter((_title, index) => names.indexOf(names[index] ?? '') === index);
}
