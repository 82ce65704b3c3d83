export type SearchSuggestions = {
  query: string;
  keywordSuggestions?: { title: string; query: string }[];
  productSuggestions?: { products: { title: string; productId: string }[] };
  categorySuggestions?: { categories: { categoryId: string; title: string }[] };
};
