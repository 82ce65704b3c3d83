import { decodeId } from '@framework/storefront-api/ids';
import { useEffect, useEffectEvent, useState } from 'react';
import { useSelector } from 'react-redux';
import { customerTagsQuery } from '@/commerce/customer-account/fetchCustomerTags';
import { matchesProductId } from '@/commerce/products/lookUps';
import { findCachedProduct } from '@/commerce/products/queries/cachedProducts';
import { productQuery, useShopifyProductQuery } from '@/commerce/products/queries/productQuery';
import { hasUsedAccess, shouldShowProduct } from '@/commerce/products/visibility';
import { ProductNotFoundError } from '@/commerce/storefront/shop';
import { PRODUCT_TYPE } from '@/core/enums/products';
import { logSentryError } from '@/core/logging/crashReports';
import { useMember } from '@/customer/account/useMember';
import type { CorlaProduct, ProductSwatch } from '@/records/shop/CorlaProduct';
import { hasLoyaltyTag } from '@/records/shop/loyaltyTags';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { accountSelector } from '@/state/selectors/account';

/** Returns whether a customer with these tags may see a product. Lists have already filtered their products. */
const isProductVisible = (
  customerTags: readonly string[] | null | undefined,
  product: CorlaProduct | undefined,
): boolean =>
  product !== undefined &&
  (product.type === PRODUCT_TYPE.REDUCED || shouldShowProduct(product, customerTags));

export type PDPData = {
  /** The full product, or its reduced version from a list until that has loaded. */
  product?: CorlaProduct;
  productLoading: boolean;
  /** Whether `product` is the one with the requested id or handle. */
  isMatchingId: boolean;
  isVisible: boolean;
  /** Whether the product is for members only and this customer is a guest. */
  requiresLogin: boolean;
  /** Whether the product is hidden because the member has already used their access for a purchase. */
  hasUsedAccess: boolean;
  /** Whether loading the product failed, or the check whether this customer may see it. The product may still exist. */
  hasLoadingFailed: boolean;
  refetch: () => Promise<unknown>;
};

/** Loads a product by id or handle, and checks whether this customer may see it. */
export function usePDP(productId: string | undefined): PDPData {
  const customer = useSelector(accountSelector);
  const { status } = useMember();
  const tags = useDefinedQuery(customerTagsQuery());
  const customerTags = tags.data;
  const { data: fullProduct, failureReason, isLoading, refetch } = useShopifyProductQuery({ productId });
  const isMissing = failureReason instanceof ProductNotFoundError;
  // Shows what is already cached, such as the data of the product's tile.
  const loadedProduct = fullProduct ?? (productId ? findCachedProduct(decodeId(productId)) : undefined);
  const product = isMissing ? undefined : loadedProduct;
  const isMatchingId = matchesProductId(productId)(product);
  const isVisible = isProductVisible(customerTags, product);
  const isHidden = product !== undefined && !isVisible;
  // Whether a member may see the product depends on their tags, which load after their record.
  const productLoading = isLoading || (isHidden && (status === 'loading' || tags.isFetching));
  const isAccessUnknown = isHidden && !customerTags && (status === 'failed' || tags.isError);

  const report = useEffectEvent(() => {
    const details = { product, productId };
    if (!isVisible) {
      const message = product ? 'Product not visible to user' : 'Error loading product data.';
      logSentryError(new Error(message), 'PDP', { data: { customer, customerTags, ...details } });
    } else if (!isMatchingId) {
      logSentryError(new Error('Invalid product ID.'), 'PDP', { data: details });
    }
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: reports once per product.
  useEffect(() => {
    if (!productLoading) report();
  }, [product, productLoading]);

  return {
    product,
    productLoading,
    isMatchingId,
    isVisible,
    requiresLogin: status === 'guest' && isHidden && hasLoyaltyTag(product.tags),
    hasUsedAccess: isHidden && hasUsedAccess([product], customerTags),
    hasLoadingFailed: isAccessUnknown || (failureReason !== null && !isMissing),
    refetch,
  };
}

/**
 * Returns the product that a page shows: the original one, or the color that the shopper has selected. The previous
 * color stays visible while the next one loads, and if that one fails to load, doesn't exist or isn't visible to this
 * customer.
 */
export function useShownProduct(product: CorlaProduct, productId: string) {
  const [selectedHandle, setSelectedHandle] = useState<string>();
  const { data: customerTags } = useDefinedQuery(customerTagsQuery());
  const { data, failureReason, isLoading, refetch } = useShopifyProductQuery({
    productId: selectedHandle ?? productId,
  });
  const known = selectedHandle === undefined ? product : findCachedProduct(selectedHandle);
  const isMissing = failureReason instanceof ProductNotFoundError;
  const candidate = isMissing ? undefined : (data ?? known);
  const isVisible = isProductVisible(customerTags, candidate);
  const [lastLoaded, setLastLoaded] = useState(product);
  if (isVisible && data && data !== lastLoaded) setLastLoaded(data);
  return {
    shownProduct: isVisible && candidate ? candidate : lastLoaded,
    /** Whether the selected color is still loading while the previous one is visible. */
    isColorLoading: isLoading && !known,
    /** Whether the full product failed to load. */
    hasFailed: failureReason !== null && (isMissing || !data),
    refetch,
    selectColor: (swatch: ProductSwatch) => {
      setSelectedHandle(swatch.product);
      return productQuery(swatch.product).prefetch();
    },
  };
}
