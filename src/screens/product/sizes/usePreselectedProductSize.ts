import { useState } from 'react';
import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { customerTagsQuery } from '@/commerce/customer-account/fetchCustomerTags';
import type { CorlaProduct, Variant } from '@/records/shop/CorlaProduct';
import { getStyleQuizAnswers, getStyleQuizAnswersFromVoskCustomer } from '@/reports/attributes/styleQuiz';
import { useProductBadge } from '@/screens/product/badge/getProductBadge';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { findPreferredVariant } from './findPreferredVariant';

/** Returns the variant in the shopper's own size, if it can be bought. Stable until the product changes. */
export function usePreselectedProductSize({ product }: { product: CorlaProduct }): Variant | undefined {
  const { data: membership } = useVoskCustomerQuery();
  const { data: tags } = useDefinedQuery(customerTagsQuery());
  const { canAddToCart } = useProductBadge(product);

  const findVariant = () => {
    const responses = getStyleQuizAnswersFromVoskCustomer(membership) ?? getStyleQuizAnswers(tags);
    return { product, variant: canAddToCart ? findPreferredVariant(product, responses) : undefined };
  };
  const [cached, setCached] = useState(findVariant);
  if (cached.product === product) return cached.variant;
  // Computed once per product: if the selection changed automatically, the shopper could buy the wrong size.
  const next = findVariant();
  setCached(next);
  return next.variant;
}
