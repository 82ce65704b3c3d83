import { fetchCustomerTagsOrCached } from '@/commerce/customer-account/fetchCustomerTags';
import { extractLoyaltyTags, loyaltyTagPrefixes } from '@/records/shop/loyaltyTags';

type Maybe<T> = T | null | undefined;
type Tagged = { tags?: Maybe<readonly string[]> };

/** The tag of products that are only in drawings, and never sold. */
const DRAWING_TAG = 'drawing';

/** Suffix of a customer's tag after they have used the access that it gave. */
const USED_SUFFIX = '__purchased';

function isVisible({ tags }: Tagged, customerTagSet: ReadonlySet<string>): boolean {
  if (tags?.some((tag) => tag.toLowerCase() === DRAWING_TAG)) return false;
  let isGated = false;
  for (const rule of loyaltyTagPrefixes) {
    const keys = extractLoyaltyTags(tags, rule);
    if (keys.some((key) => customerTagSet.has(key + USED_SUFFIX))) return false;
    if (keys.some((key) => customerTagSet.has(key))) return true;
    isGated ||= keys.length > 0;
  }
  return !isGated;
}

const toSet = (customerTags: Maybe<readonly string[]>) =>
  new Set(customerTags?.map((tag) => tag.toLowerCase()));

/** Returns whether a customer with these tags may see a product; signed-out shoppers have no tags. */
export const shouldShowProduct = (product: Tagged, customerTags?: Maybe<readonly string[]>): boolean =>
  isVisible(product, toSet(customerTags));

export function filterProductsByTags<T extends Tagged>(
  products: readonly T[],
  customerTags?: Maybe<readonly string[]>,
): T[] {
  const customerTagSet = toSet(customerTags);
  return products.filter((product) => isVisible(product, customerTagSet));
}

/**
 * Returns the products that this customer may see. Removes products of drawings, which are not sold, and products for
 * members that the customer has no access to.
 */
export async function filterVisibleProducts<T extends { tags?: string[] }>(
  products: readonly T[],
): Promise<T[]> {
  const isForAll = products.every((product) => shouldShowProduct(product));
  return filterProductsByTags(products, isForAll ? [] : await fetchCustomerTagsOrCached());
}

/** Returns whether the customer has used their access to any of these products. */
export function hasUsedAccess(products: readonly Tagged[], customerTags: Maybe<readonly string[]>): boolean {
  const customerTagSet = toSet(customerTags);
  const isUsed = (key: string) => customerTagSet.has(key + USED_SUFFIX);
  return products.some(({ tags }) =>
    loyaltyTagPrefixes.some((rule) => extractLoyaltyTags(tags, rule).some(isUsed)),
  );
}
