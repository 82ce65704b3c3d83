import { type Guarded, g } from '@/core/guards/g';

/* Guards for the search service's responses. All fields may be missing. */

const isOptionalString = g.string().maybe();
const id = g.string();

const items = g.array(g.object({ product_id: id, title: isOptionalString })).maybe();

/** A selectable value of a filter. Filters with a range have other buckets. */
export const isSelectBucket = g.object({ value: g.string(), count: g.number() });

const isFacet = g.object({
  attribute: g.string(),
  title: g.string(),
  type: g.string(),
  buckets: g.array().maybe(),
});

export const isSearchResponse = g.object({
  items,
  facets: g.array(isFacet).maybe(),
  startIndex: g.number(),
  itemsPerPage: g.number(),
  currentItemCount: g.number(),
  totalItems: g.number(),
});

export const isSuggestionsResponse = g.object({
  items,
  suggestions: g.array(g.string()).maybe(),
  categories: g.array(g.object({ category_id: id, title: isOptionalString })).maybe(),
});

export type SearchFacet = Guarded<typeof isFacet>;
export type SearchResponse = Guarded<typeof isSearchResponse>;
