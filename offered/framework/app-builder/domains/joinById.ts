/** Joins lists. Of several items with the same id, the last one stays, in the place of the first. */
export const joinById = <T extends { readonly id: string | number }>(
  ...lists: readonly (readonly T[])[]
): readonly T[] => [...new Map(lists.flat().map((item) => [String(item.id), item])).values()];
