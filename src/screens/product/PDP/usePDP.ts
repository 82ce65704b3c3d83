import { decodeId } from '@framework/storefront-api/ids';
import { useEffect, useEffectEvent } from 'react';
import { useSelector } from 'react-redux';
import { customerTagsQuery } from '@/commerce/customer-account/fetchCustomerTags';
import { matchesProductId } from '@/commerce/products/lookUps';
import { ProductMissingError } from '@/commerce/products/ProductMissingError';
import { findCachedProduct } from '@/commerce/products/queries/cachedProducts';
import { useShopifyProductQuery } from '@/commerce/products/queries/useShopifyProductQuery';
import { hasUsedAccess } from '@/commerce/products/visibility';
import { logSentryError } from '@/core/logging/crashReports';
import { useMember } from '@/customer/account/useMember';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { hasLoyaltyTag } from '@/records/shop/loyaltyTags';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { accountSelector } from '@/state/selectors/account';
import { isProductVisible } from './isProductVisible';

export type PDPData = {
  /** The whole product, or its facts from a list until it has been read. */
  product?: CorlaProduct;
  productLoading: boolean;
  isMatchingId: boolean;
  isVisible: boolean;
  /** Whether the product is for members, and this customer a guest, who may be one of them. */
  asksForLogin: boolean;
  /** Whether the product is hidden because the member has bought with their access. */
  hasUsedAccess: boolean;
  /**
   * Whether an attempt to read the product has failed, or to learn if this customer may see it. That does not mean that
   * it is missing.
   */
  isUnreachable: boolean;
  refetch: () => Promise<unknown>;
};

/** Reads a product by its id or handle, and tells whether this customer may see it. */
export function usePDP(productId: string | undefined): PDPData {
  const customer = useSelector(accountSelector);
  const { status } = useMember();
  const tags = useDefinedQuery(customerTagsQuery());
  const customerTags = tags.data;
  const { data: full, failureReason, isLoading, refetch } = useShopifyProductQuery({ productId });
  const isMissing = failureReason instanceof ProductMissingError;
  // The page opens with what is known of the product, such as from its tile.
  const known = full ?? (productId ? findCachedProduct(decodeId(productId)) : undefined);
  const product = isMissing ? undefined : known;
  const isMatchingId = matchesProductId(productId)(product);
  const isVisible = isProductVisible(customerTags, product);
  const isRefused = product !== undefined && !isVisible;
  // Whether a member may see it is not known before their tags are, which are read after their record.
  const productLoading = isLoading || (isRefused && (status === 'loading' || tags.isFetching));
  const isUndecided = isRefused && !customerTags && (status === 'failed' || tags.isError);

  const report = useEffectEvent(() => {
    const facts = { product, productId };
    if (!isVisible) {
      const message = product ? 'Product not visible to user' : 'Error loading product data.';
      logSentryError(new Error(message), 'PDP', { data: { customer, customerTags, ...facts } });
    } else if (!isMatchingId) {
      logSentryError(new Error('Invalid product ID.'), 'PDP', { data: facts });
    }
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another product is another reason to report.
  useEffect(() => {
    if (!productLoading) report();
  }, [product, productLoading]);

  return {
    product,
    productLoading,
    isMatchingId,
    isVisible,
    asksForLogin: status === 'guest' && isRefused && hasLoyaltyTag(product.tags),
    hasUsedAccess: isRefused && hasUsedAccess([product], customerTags),
    isUnreachable: isUndecided || (failureReason !== null && !isMissing),
    refetch,
  };
}
