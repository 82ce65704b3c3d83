/**
 * The tags of products for members. Each rule defines which customer tag gives access: the same tag, or only the part
 * after the prefix.
 */
type LoyaltyTagRule = { prefix: string; type: 'exact' | 'prefix' };

export const loyaltyTagPrefixes: readonly LoyaltyTagRule[] = [
  { prefix: 'll-', type: 'exact' },
  { prefix: 'll-ea-checkout__', type: 'prefix' },
];

/** Returns the customer tags that give access to a product with these tags. Case doesn't matter. */
export const extractLoyaltyTags = (
  productTags: readonly string[] | null | undefined,
  { prefix, type }: LoyaltyTagRule,
): string[] =>
  (productTags ?? [])
    .map((tag) => tag.toLowerCase())
    .filter((tag) => tag.startsWith(prefix))
    .map((tag) => (type === 'prefix' ? tag.slice(prefix.length) : tag));

/** Returns whether one of the tags marks a product for members. */
export const hasLoyaltyTag = (tags: readonly string[] | null | undefined): boolean =>
  loyaltyTagPrefixes.some((rule) => extractLoyaltyTags(tags, rule).length > 0);
