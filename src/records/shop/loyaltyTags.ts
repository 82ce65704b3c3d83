/**
 * The tags of products for members. Each rule says which customer tag gives access: the same tag, or only the part
 * after the prefix.
 */
export type LoyaltyTagRule = { prefix: string; type: 'exact' | 'prefix' };

export const loyaltyTagPrefixes: readonly LoyaltyTagRule[] = [
  { prefix: 'll-', type: 'exact' },
  { prefix: 'll-ea-checkout__', type: 'prefix' },
];

/** Whether one of the tags marks a product for members. Only lower-case tags count. */
export const hasLoyaltyTag = (tags: readonly string[] | null | undefined): boolean =>
  Boolean(tags?.some((tag) => loyaltyTagPrefixes.some(({ prefix }) => tag.startsWith(prefix))));
