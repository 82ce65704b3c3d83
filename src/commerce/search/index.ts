/** What the data sources and the screens know of the shop's keyword search. */
export {
  facetToRefinement,
  factetsToRefinements,
  responseToProductIndex,
  responseToSuggestions,
} from './results';
export { SearchaniseDataSource } from './SearchaniseDataSource';
export { SearchaniseMixin } from './SearchaniseMixin';
export {
  keywordToSearchaniseParams,
  productQueryToSearchaniseParams,
  SearchSortTypes,
} from './searchParameters';
