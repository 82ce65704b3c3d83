/**
 * Product tags that keep a product for members. A rule says which of the customer's own tags opens it: the whole
 * tag, or what follows the prefix.
 */
export type LoyaltyTagRule = { prefix: string; type: 'exact' | 'prefix' };

export const loyaltyTagPrefixes: readonly LoyaltyTagRule[] = [
  { prefix: 'll-', type: 'exact' },
  { prefix: 'll-ea-checkout__', type: 'prefix' },
];

/** Whether a tag, as it is written, begins like one that keeps a product for members. */
export const hasLoyaltyTag = (tags: readonly string[] | null | undefined): boolean =>
  Boolean(tags?.some((tag) => loyaltyTagPrefixes.some(({ prefix }) => tag.startsWith(prefix))));
