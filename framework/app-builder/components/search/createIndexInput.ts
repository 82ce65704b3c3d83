import { isObject } from '@framework/guards/isObject';

/** The page, filters and sort order of a product index that a zone or trigger requests. */
export type IndexQuery = {
  /** The maximum number of products per page. Without it, or with 0, the source decides. */
  limit?: number;
  page?: number;
  nextCursor?: string;
  sortBy?: string;
  /** Lists of values by refinement id. Anything else is ignored. */
  refinements?: unknown;
};

const isTextList = (value: unknown): value is string[] =>
  Array.isArray(value) && value.every((element) => typeof element === 'string');

export const isRefinements = (value: unknown): value is Record<string, string[]> =>
  isObject(value) && Object.values(value).every(isTextList);

export const createIndexInput = ({ limit, nextCursor, page, refinements, sortBy }: IndexQuery) => ({
  pageData: { limit: limit || undefined, nextCursor, page },
  refinements: isRefinements(refinements) ? refinements : undefined,
  sortBy,
});
