import type { SearchSuggestions } from '@framework/commerce-datasource/records/SearchSuggestions';
import { commerceDataSourcePromise } from '@/commerce/storefront/dataSources';
import { defineQuery } from '@/state/query/defineQuery';

/** What the shop suggests for the beginning of a word. */
export const searchSuggestionsQuery = defineQuery((keyword: string) => ({
  key: ['shopify', 'search-suggestions', keyword],
  fetch: async () => (await commerceDataSourcePromise).searchSuggestion(keyword),
  access: 'everybody',
}));

/** Of each kind. */
const MOST = 4;

/** Words come first, then products and categories. Each is a search for its title, so none stands there twice. */
export const listSuggestions = ({
  categorySuggestions,
  keywordSuggestions,
  productSuggestions,
}: SearchSuggestions): string[] => {
  const kinds = [keywordSuggestions, productSuggestions?.products, categorySuggestions?.categories];
  return [...new Set(kinds.flatMap((kind = []) => kind.slice(0, MOST).map(({ title }) => title)))];
};
