/**
 * The values that the ancestors of a component publish, starting with the nearest one. `tags` has the tags of each
 * value at the same index.
 */
export type ResolverContext = {
  readonly contexts: readonly unknown[];
  readonly tags?: readonly (readonly string[])[];
};

/** Adds a value as the nearest one. */
export const addContext = (
  { contexts, tags = [] }: ResolverContext,
  value: unknown,
  valueTags: readonly string[],
): ResolverContext => ({ contexts: [value, ...contexts], tags: [valueTags, ...tags] });
