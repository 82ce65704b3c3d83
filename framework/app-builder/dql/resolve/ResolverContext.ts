/** The values around a component, from the nearest outward, with the tags of each at the same position. */
export type ResolverContext = {
  readonly contexts: readonly unknown[];
  readonly tags?: readonly (readonly string[])[];
};

/** Puts a value nearest, under a tag of its own. */
export const addContext =
  (value: unknown, tag: string) =>
  ({ contexts, tags = [] }: ResolverContext): ResolverContext => ({
    contexts: [value, ...contexts],
    tags: [[tag], ...tags],
  });
