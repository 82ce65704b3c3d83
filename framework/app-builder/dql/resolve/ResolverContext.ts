/** The values around a component, the nearest one first, with the tags of each value at the same index. */
export type ResolverContext = {
  readonly contexts: readonly unknown[];
  readonly tags?: readonly (readonly string[])[];
};

/** Adds a value as the nearest one, under a tag of its own. */
export const addContext =
  (value: unknown, tag: string) =>
  ({ contexts, tags = [] }: ResolverContext): ResolverContext => ({
    contexts: [value, ...contexts],
    tags: [[tag], ...tags],
  });
